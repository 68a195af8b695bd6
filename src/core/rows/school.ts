import type { Row } from './Row.ts';

export interface SchoolGoods extends Row {
  /** Goods of type 0 and 1 are kept one by one, others in stacks. */
  readonly Type: number;
  readonly Quality: number;
  readonly Hp?: number;
  readonly Def?: number;
  readonly Atk?: number;
  readonly CD?: number;
  readonly skSkinString?: string;
}

export interface SchoolMap extends Row {
  readonly Type: number;
}
