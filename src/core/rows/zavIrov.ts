import type { Row } from './Row.ts';

/** A level of the player. */
export interface XianLevel extends Row {
  readonly Name: string;
  readonly Hp: number;
  readonly Atk: number;
  readonly Def: number;
  readonly Mana: number;
  /** Total experience at which the next level begins; 0 in the last level. */
  readonly Exp: number;
  /** Attribute points for reaching the next level. */
  readonly Points: number;
}

export interface XianSkill extends Row {
  /** Number of the skill's button. */
  readonly Skill: number;
  /** Quality of the skill book; 0 if the skill has none. */
  readonly Level: number;
  /** Cooldown in seconds, in steps of 0.5. */
  readonly CD: number;
  /** Mana that each use costs. */
  readonly Mana: number;
  /** Damage per hit as a multiple of the player's attack. */
  readonly Atk: number;
  /** 1 if the skill object disappears after its first kill. */
  readonly EndOnKill: number;
}

export interface MapEnemy extends Row {
  readonly Name: string;
  /** Number of the map where the enemy appears. */
  readonly Map: number;
  /** 0 for enemies that come in waves, 1 for a boss. */
  readonly Type: number;
  /** Minimum level of the player for this enemy to appear. */
  readonly MinLevel: number;
  readonly Hp: number;
  readonly Atk: number;
  readonly Exp: number;
  /** Name of the picture. */
  readonly resId: string;
}

export interface XianProp extends Row {
  readonly Name: string;
  readonly Quality: number;
  /** A `ZavIrovPlace`: 1 to 6 for equipment, 7 to 9 for skill books, 10 for potions, 11 for goods to sell. */
  readonly place: number;
  /** 1 equipment, 2 potion, 3 skill book, 4 ring, 6 goods to sell. */
  readonly Type: number;
  /** Name of the picture. */
  readonly resId: string;
  readonly Price: number;
  /** Additional bag slots from a ring. */
  readonly BagNum?: number;
  /**
   * Maximum of the random hit points that the item adds. For a potion: the fraction of all hit points that it restores.
   */
  readonly HpUp?: number;
  /** Minimum of the random hit points that the item adds. */
  readonly HpDown?: number;
  /** Maximum and minimum of the random attack that the item adds. */
  readonly AtkUp?: number;
  readonly AtkDown?: number;
  /** Maximum and minimum of the random defence that the item adds. */
  readonly DefUp?: number;
  readonly DefDown?: number;
  /** Maximum of the random mana that the item adds. For a potion: the fraction of all mana that it restores. */
  readonly ManaUp?: number;
  /** Minimum of the random mana that the item adds. */
  readonly ManaDown?: number;
}
