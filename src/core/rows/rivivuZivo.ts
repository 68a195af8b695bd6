import type { Row } from './Row.ts';

/** Weights for the random level of a box. `Lv6` is the best level. */
export interface BoxLevelWeights extends Row {
  readonly Lv1: number;
  readonly Lv2: number;
  readonly Lv3: number;
  readonly Lv4: number;
  readonly Lv5: number;
  readonly Lv6: number;
}

/** Level weights of the boxes on one map at one difficulty. */
export interface RivivuZivoBox extends BoxLevelWeights {
  readonly Difficulty: number;
  /** Id of the map. */
  readonly School: number;
}

export interface RivivuZivoGoods extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** Quality grade from 1 to 7. */
  readonly Quality: number;
  /** 5 for goods to sell, 6 for goods that pay for a skin. */
  readonly Type: number;
  readonly Info?: string;
  readonly Price: number;
}

export interface RivivuZivoEq extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** Quality grade from 1 to 7. */
  readonly Quality: number;
  /** 2 for a melee weapon, 3 for a gun. */
  readonly Type: number;
  readonly Atk: number;
  /** How the player pays: 1 for cash, 2 for diamonds. */
  readonly PayType: number;
  readonly Price: number;
  /** Whether each shot ejects an empty case. */
  readonly Casing?: boolean;
}

/** Strength of the ordinary enemies on a map at difficulty 1. */
export interface RivivuZivoGameLevel extends Row {
  readonly SmallHp: number;
  readonly SmallAtk: number;
}

export interface RivivuZivoRoleLevel extends Row {
  readonly Name: string;
}

export interface RivivuZivoRoleSkin extends Row {
  readonly Icon: string;
  /** How the player pays: 1 for cash, 2 for diamonds, otherwise the id of the goods that pay for the skin. */
  readonly PayType: number;
  readonly Price: number;
}
