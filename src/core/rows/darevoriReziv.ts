import type { IdAndCount, Row } from './Row.ts';

/** An id, a count and a chance in percent, "3&1&20". */
type Chance = string;

/** Goods; item 0 in a list means coins. */
export interface UiWorldWp extends Row {
  readonly Name: string;
  /** 1 melee weapon, 2 ranged weapon, 3 armour, 4 material. */
  readonly Type: number;
  readonly Res: string;
  readonly Coin: number;
  /** What it is exchanged for instead of coins. */
  readonly Exchange?: readonly IdAndCount[];
  readonly Atk?: number;
  readonly Width?: number;
  readonly Height?: number;
  readonly Skin?: string;
  /** How the weapon's attack animation and slot end. */
  readonly Act?: string;
  readonly Hp?: number;
  readonly AddHp?: number;
}

export interface UiWorldMonster extends Row {
  /** 1 ordinary, 2 boss. */
  readonly Type: number;
  readonly Hp: number;
  readonly Atk: number;
  /** Milliseconds between attacks. */
  readonly AtkTime: number;
  /** Whether it strikes from half its height. */
  readonly HighAtk?: boolean;
  readonly Width: number;
  readonly Height: number;
  readonly Scale: number;
  readonly Sk: string;
}

export interface UiWorldLevelWnd extends Row {
  readonly Name: string;
  /** Rewards as the level list shows them. */
  readonly Show: readonly IdAndCount[];
  readonly Drop: readonly Chance[];
  readonly BossDrop: readonly Chance[];
}

/** A wave. */
export interface UiWorldLevel extends Row {
  readonly Level: number;
  readonly Monster: readonly IdAndCount[];
  /** Seconds until the next wave comes all the same. */
  readonly Time: number;
}
