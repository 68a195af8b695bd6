import type { Row } from './Row.ts';

/** How often a box is of each level, the best last. */
export interface BoxLevelWeights extends Row {
  readonly Lv1: number;
  readonly Lv2: number;
  readonly Lv3: number;
  readonly Lv4: number;
  readonly Lv5: number;
  readonly Lv6: number;
}

/** The boxes of a map at a difficulty. */
export interface RivivuZivoBox extends BoxLevelWeights {
  readonly Difficulty: number;
  /** The map. */
  readonly School: number;
}

export interface RivivuZivoGoods extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** 1 to 7. */
  readonly Quality: number;
  /** 5 is for sale, 6 is collected for a skin. */
  readonly Type: number;
  readonly Info?: string;
  readonly Price: number;
}

export interface RivivuZivoEq extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** 1 to 7. */
  readonly Quality: number;
  /** 2 strikes, 3 shoots. */
  readonly Type: number;
  readonly Atk: number;
  /** 1 cash, 2 diamonds. */
  readonly PayType: number;
  readonly Price: number;
  /** Whether a shot throws out its case. */
  readonly Casing?: boolean;
}

/** What the ordinary enemies of a map are at difficulty 1. */
export interface RivivuZivoGameLevel extends Row {
  readonly SmallHp: number;
  readonly SmallAtk: number;
}

export interface RivivuZivoRoleLevel extends Row {
  readonly Name: string;
}

export interface RivivuZivoRoleSkin extends Row {
  readonly Icon: string;
  /** 1 cash, 2 diamonds, otherwise the goods that pay. */
  readonly PayType: number;
  readonly Price: number;
}
