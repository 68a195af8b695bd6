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
  readonly Mana: number;
  /** Damage per hit as a multiple of the player's attack. */
  readonly Atk: number;
  /** 1 if the skill object disappears after its first kill. */
  readonly EndOnKill: number;
}

export interface MapEnemy extends Row {
  readonly Name: string;
  readonly Map: number;
  /** 0 for enemies that come in waves, 1 for a boss. */
  readonly Type: number;
  /** Minimum level of the player for this enemy to appear. */
  readonly MinLevel: number;
  readonly Hp: number;
  readonly Atk: number;
  readonly Exp: number;
  readonly resId: string;
}

export interface XianProp extends Row {
  readonly Name: string;
  readonly Quality: number;
  /** Index of the equipment slot. */
  readonly place: number;
  /** 2 for a potion, 6 for items that can only be sold. */
  readonly Type: number;
  readonly resId: string;
  readonly Price: number;
  /** Additional bag slots from a ring. */
  readonly BagNum?: number;
  /** `…Up` and `…Down` are the limits for the random values of an item. For potions, they are the restored fraction. */
  readonly HpUp?: number;
  readonly HpDown?: number;
  readonly AtkUp?: number;
  readonly AtkDown?: number;
  readonly DefUp?: number;
  readonly DefDown?: number;
  readonly ManaUp?: number;
  readonly ManaDown?: number;
}
