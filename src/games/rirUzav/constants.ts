/** Sent with `MVC_ROD_ACTION`. */
export enum RodAction {
  ThrowRod = 2,
  PullRod = 3,
  HookFish = 4,
  Atk = 5,
}

/** The types of skills. The names are short for the Chinese ones. */
export enum RirUzavSkillType {
  /** Meteors. */
  Xy = 1,
  /** Lightning. */
  Sd = 2,
  /** Swords. */
  Tj = 3,
  /** Sea creatures. */
  Qs = 4,
}

/** What the player is doing. The values are the pages of the controller `btnType`. */
export enum FishingState {
  Ready = 0,
  Waiting = 1,
  Bite = 2,
  Fight = 3,
  AwayFromWater = 4,
  Landing = 5,
}

/** Pixels per step. */
export const RIRUZAV_PLAYER_SPEED = 4;

/** The map on which every visit to the game starts. */
export const FIRST_MAP_ID = 1;
/** Map that the player reaches by riding the serpent, not by car. */
export const SERPENT_ISLAND_ID = 8;

/** Players have some of these fish at the start. Trading them brings several times more than selling them. */
export const GRASS_CARP_ID = 41;
