import type { Row } from './Row.ts';

/**
 * Weights for random choices, one for each level of a box. In the table `RivivuZivoBoxWeight`, each row is a quality
 * grade, and its weights say how often boxes of each level contain goods of this grade.
 */
export interface BoxLevelWeights extends Row {
  /** Weight of boxes of level 1. The best boxes have level 6. */
  readonly Lv1: number;
  readonly Lv2: number;
  readonly Lv3: number;
  readonly Lv4: number;
  readonly Lv5: number;
  readonly Lv6: number;
}

/** How often boxes of each level appear on a map at a difficulty. */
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
  /** Hit points. They are multiplied by the square of the difficulty. */
  readonly SmallHp: number;
  /** Damage per attack. It is multiplied by the difficulty. */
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
