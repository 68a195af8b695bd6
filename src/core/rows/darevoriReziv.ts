import type { IdAndCount, Row } from './Row.ts';

/** An id, a count and a probability in percent: "3&1&20". */
type DropChance = string;

/** An item. In lists of ids, 0 stands for coins. */
export interface UiWorldWp extends Row {
  readonly Name: string;
  /** 1: melee weapon, 2: ranged weapon, 3: armour, 4: material. */
  readonly Type: number;
  /** Picture of the item. */
  readonly Res: string;
  /** Price in coins. */
  readonly Coin: number;
  /** Items that the player pays for this item instead of coins. */
  readonly Exchange?: readonly IdAndCount[];
  /** For weapons: damage per hit. */
  readonly Atk?: number;
  /** For weapons: width in pixels of the area that an attack hits. */
  readonly Width?: number;
  /** For weapons: height in pixels of the area that an attack hits. */
  readonly Height?: number;
  /** For weapons: skin of the player's figure. */
  readonly Skin?: string;
  /** For weapons: name of the slot with the weapon's picture, and last part of the name of the attack animation. */
  readonly Act?: string;
  /** For armour: hit points added to the maximum. */
  readonly Hp?: number;
  /** For armour: hit points restored per second. */
  readonly AddHp?: number;
}

export interface UiWorldMonster extends Row {
  /** 1: ordinary monster, 2: boss. */
  readonly Type: number;
  readonly Hp: number;
  /** Damage per attack. */
  readonly Atk: number;
  /** Milliseconds between attacks. */
  readonly AtkTime: number;
  /** Whether attacks come from half the monster's height instead of from its feet. */
  readonly HighAtk?: boolean;
  /** Width of the monster in pixels. */
  readonly Width: number;
  /** Height of the monster in pixels. */
  readonly Height: number;
  /** Size of the figure: 1 is its original size. */
  readonly Scale: number;
  /** Name of the figure. */
  readonly Sk: string;
}

/** A level in the list from which the player chooses. */
export interface UiWorldLevelWnd extends Row {
  readonly Name: string;
  /** Rewards that the level list shows. */
  readonly Show: readonly IdAndCount[];
  /** Items that ordinary monsters can drop. */
  readonly Drop: readonly DropChance[];
  /** Items that the boss can drop. */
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
