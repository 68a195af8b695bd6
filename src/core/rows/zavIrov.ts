import type { Row } from './Row.ts';

export interface XianLevel extends Row {
  readonly Name: string;
  readonly Hp: number;
  readonly Atk: number;
  readonly Def: number;
  readonly Mana: number;
  /** Attribute points that the level brings. */
  readonly Points: number;
}

export interface XianProp extends Row {
  readonly Name: string;
  readonly Quality: number;
  /** The body slot. */
  readonly place: number;
  readonly Type: number;
  readonly resId: string;
  readonly Price: number;
  /** What a ring adds to the bag. */
  readonly BagNum?: number;
  /** The bounds between which an item's values are rolled. */
  readonly HpUp?: number;
  readonly HpDown?: number;
  readonly AtkUp?: number;
  readonly AtkDown?: number;
  readonly DefUp?: number;
  readonly DefDown?: number;
  readonly ManaUp?: number;
  readonly ManaDown?: number;
}
