import type { Row } from './Row.ts';

interface Named extends Row {
  readonly Name: string;
  /** Name of the picture. */
  readonly Res: string;
}

/** An enemy of the click game. */
export interface UpClickEnemy extends Named {
  readonly Hp: number;
  /** Damage per attack. */
  readonly Attack: number;
  /** Id of the pellet that the enemy drops. */
  readonly PropID: number;
}

/** A pellet that makes every click stronger, in the click game. */
export interface SoulPellet extends Named {
  /** Damage added to every click. */
  readonly Effect: number;
  /** Description for the player. */
  readonly Info: string;
}

/** A mouse that multiplies the damage of clicks, in the click game. */
export interface MouseProp extends Named {
  /** Number of clicks after which the player can unlock the mouse with a video. */
  readonly ClickCount: number;
  /** Factor for the damage of each click. */
  readonly Attack: number;
  /** Description for the player. */
  readonly Info: string;
}

/** An enemy of the eating game. */
export interface ZovaraZuzEnemy extends UpClickEnemy {
  /** Coins for defeating the enemy. */
  readonly Coin: number;
}

/** A pellet that makes the player stronger, in the eating game. */
export interface SoulPelletEating extends Named {
  /** Hit points that the pellet adds to the player's maximum. */
  readonly hp: number;
  /** Attack that the pellet adds to the player's attack. */
  readonly attack: number;
  /** Description for the player. */
  readonly Info?: string;
}

/** A weapon in the eating game. */
export interface WeaponEating extends Named {
  /** Price in coins. */
  readonly coinCount: number;
  /** Additional damage as a fraction: 0.2 means 20 % more. */
  readonly Attack: number;
  /** Description for the player. */
  readonly Info: string;
}

/** No game uses this table. */
export interface PlayerLevel extends Row {
  readonly Name: string;
  readonly hpCount?: number;
}
