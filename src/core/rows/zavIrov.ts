import type { Row } from './Row.ts';

/** A level of the player, by its number. */
export interface XianLevel extends Row {
  readonly Name: string;
  readonly Hp: number;
  readonly Atk: number;
  readonly Def: number;
  readonly Mana: number;
  /** All experience that a player has when he leaves the level; 0 in the last one. */
  readonly Exp: number;
  /** Attribute points that he gets then. */
  readonly Points: number;
}

export interface XianSkill extends Row {
  /** The number of its button. */
  readonly Skill: number;
  /** The quality of its book; 0 where there is none. */
  readonly Level: number;
  /** Seconds, in steps of 0.5. */
  readonly CD: number;
  readonly Mana: number;
  /** Each hit does so many times the caster's attack. */
  readonly Atk: number;
  /** Whether an object of it ends with its first kill. */
  readonly EndOnKill: number;
}

export interface MapEnemy extends Row {
  readonly Name: string;
  readonly Map: number;
  /** 0 comes in waves, 1 is a boss. */
  readonly Type: number;
  /** The level from which on a player meets it. */
  readonly MinLevel: number;
  readonly Hp: number;
  readonly Atk: number;
  readonly Exp: number;
  readonly resId: string;
}

export interface XianProp extends Row {
  readonly Name: string;
  readonly Quality: number;
  /** The body slot. */
  readonly place: number;
  /** 2 is a potion, 6 can only be sold. */
  readonly Type: number;
  readonly resId: string;
  readonly Price: number;
  /** What a ring adds to the bag. */
  readonly BagNum?: number;
  /** The bounds between which an item's values are rolled. Of potions: the part of the player's own that comes back. */
  readonly HpUp?: number;
  readonly HpDown?: number;
  readonly AtkUp?: number;
  readonly AtkDown?: number;
  readonly DefUp?: number;
  readonly DefDown?: number;
  readonly ManaUp?: number;
  readonly ManaDown?: number;
}
