import type { Row } from './Row.ts';

interface Named extends Row {
  readonly Name: string;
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
  /** Price in clicks. */
  readonly ClickCount: number;
  /** Damage factor. */
  readonly Attack: number;
  readonly Info: string;
}

export interface ZovaraZuzEnemy extends UpClickEnemy {
  readonly Coin: number;
}

export interface SoulPelletEating extends Named {
  readonly hp: number;
  readonly attack: number;
  readonly Info?: string;
}

export interface WeaponEating extends Named {
  readonly coinCount: number;
  /** Attack bonus as a fraction. */
  readonly Attack: number;
  readonly Info: string;
}

export interface PlayerLevel extends Row {
  readonly Name: string;
  /** Missing in the last level. */
  readonly hpCount?: number;
}
