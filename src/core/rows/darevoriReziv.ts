import type { IdAndCount, Row } from './Row.ts';

/** An id, a count and a probability in percent: "3&1&20". */
type DropChance = string;

/** An item. In lists of ids, 0 stands for coins. */
export interface UiWorldWp extends Row {
  readonly Name: string;
  /** 1 melee weapon, 2 ranged weapon, 3 armour, 4 material. */
  readonly Type: number;
  /** Picture of the item. */
  readonly Res: string;
  /** Price in coins. */
  readonly Coin: number;
  /** Items that pay for it instead of coins. */
  readonly Exchange?: readonly IdAndCount[];
  readonly Atk?: number;
  /** Size in pixels of the area that an attack hits. */
  readonly Width?: number;
  readonly Height?: number;
  /** Skin of the player's figure with this weapon. */
  readonly Skin?: string;
  /** Suffix of the names of the weapon's attack animation and slot. */
  readonly Act?: string;
  /** For armour: hit points added to the maximum. */
  readonly Hp?: number;
  /** For armour: hit points restored per second. */
  readonly AddHp?: number;
}

export interface UiWorldMonster extends Row {
  /** 1 for ordinary monsters, 2 for a boss. */
  readonly Type: number;
  readonly Hp: number;
  readonly Atk: number;
  /** Milliseconds between attacks. */
  readonly AtkTime: number;
  /** Whether the attack comes from half the monster's height. */
  readonly HighAtk?: boolean;
  readonly Width: number;
  readonly Height: number;
  /** Size of the figure: 1 is its original size. */
  readonly Scale: number;
  /** Name of the figure. */
  readonly Sk: string;
}

export interface UiWorldLevelWnd extends Row {
  readonly Name: string;
  /** Rewards that the level list shows. */
  readonly Show: readonly IdAndCount[];
  /** What ordinary monsters drop. `BossDrop` is for the boss. */
  readonly Drop: readonly DropChance[];
  readonly BossDrop: readonly DropChance[];
}

/** A wave of monsters in a level. */
export interface UiWorldLevel extends Row {
  /** Id of the level. */
  readonly Level: number;
  /** Ids and numbers of the monsters. */
  readonly Monster: readonly IdAndCount[];
  /** Seconds until the next wave comes, even if monsters are left. */
  readonly Time: number;
}
