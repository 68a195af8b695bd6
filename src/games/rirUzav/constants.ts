/** What `MVC_ROD_ACTION` tells. */
export enum RodAction {
  ThrowRod = 2,
  PullRod = 3,
  HookFish = 4,
  Atk = 5,
}

export enum RirUzavSkillType {
  Xy = 1,
  Sd = 2,
  Tj = 3,
  Qs = 4,
}

/** What the angler does with his rod; these are the pages of `btnType`. */
export enum FishingState {
  Ready = 0,
  Waiting = 1,
  Bite = 2,
  Fight = 3,
  /** He stands too far from the water. */
  AwayFromWater = 4,
  Landing = 5,
}

/** Pixels a step. */
export const RIRUZAV_PLAYER_SPEED = 4;

/** No car drives there: the serpent knows the way. */
export const SERPENT_ISLAND_ID = 8;

/** A fish that everybody has at first. The old man gives others for it, worth several times its price. */
export const GRASS_CARP_ID = 41;
