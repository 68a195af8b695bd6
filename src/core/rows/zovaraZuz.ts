import type { Row } from './Row.ts';

interface Named extends Row {
  readonly Name: string;
  /** Name of the picture. */
  readonly Res: string;
}

/** An enemy of the click game. */
export interface UpClickEnemy extends Named {
  readonly Hp: number;
  readonly Attack: number;
  /** Id of the pellet that the enemy drops. */
  readonly PropID: number;
}

export interface SoulPellet extends Named {
  /** Damage added to every click. */
  readonly Effect: number;
  readonly Info: string;
}

export interface MouseProp extends Named {
  /** Clicks after which the player can unlock the mouse with a video. */
  readonly ClickCount: number;
  /** Damage factor. */
  readonly Attack: number;
  readonly Info: string;
}

export interface ZovaraZuzEnemy extends UpClickEnemy {
  /** Coins for defeating the enemy. */
  readonly Coin: number;
}

export interface SoulPelletEating extends Named {
  /** Hit points added to the maximum. */
  readonly hp: number;
  /** Added to the attack. */
  readonly attack: number;
  readonly Info?: string;
}

export interface WeaponEating extends Named {
  /** Price in coins. */
  readonly coinCount: number;
  /** Attack bonus as a fraction. */
  readonly Attack: number;
  readonly Info: string;
}

/** Not used by any game. */
export interface PlayerLevel extends Row {
  readonly Name: string;
  readonly hpCount?: number;
}
