import type { Row } from './Row.ts';

/**
 * Weights for random choices: an entry with twice the weight is chosen twice as often. In the table
 * `RivivuZivoBoxWeight`, each row is a quality grade of goods, and its weights say how often boxes of each level
 * contain this grade.
 */
export interface BoxLevelWeights extends Row {
  /** Weight for boxes of level 1, the worst ones. */
  readonly Lv1: number;
  /** Weight for boxes of level 2. */
  readonly Lv2: number;
  /** Weight for boxes of level 3. */
  readonly Lv3: number;
  /** Weight for boxes of level 4. */
  readonly Lv4: number;
  /** Weight for boxes of level 5. */
  readonly Lv5: number;
  /** Weight for boxes of level 6, the best ones. */
  readonly Lv6: number;
}

/** How often boxes of each level appear on a map at a difficulty. */
export interface RivivuZivoBox extends BoxLevelWeights {
  /** Difficulty of the run, from 1 to 3. */
  readonly Difficulty: number;
  /** Id of the map. Each map is a school. */
  readonly School: number;
}

export interface RivivuZivoGoods extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** Quality grade from 1 to 7. */
  readonly Quality: number;
  /** 5: goods to sell, 6: goods that pay for a skin. */
  readonly Type: number;
  /** Description for the player. */
  readonly Info?: string;
  readonly Price: number;
}

/** A weapon. */
export interface RivivuZivoEq extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** Quality grade from 1 to 7. */
  readonly Quality: number;
  /** 2: melee weapon, 3: gun. */
  readonly Type: number;
  /** Damage per hit. */
  readonly Atk: number;
  /** How the player pays. 1: with cash, 2: with diamonds. */
  readonly PayType: number;
  readonly Price: number;
  /** Whether each shot ejects an empty case. */
  readonly Casing?: boolean;
}

/** Strength of the ordinary enemies on a map. */
export interface RivivuZivoGameLevel extends Row {
  /** Hit points of an ordinary enemy at difficulty 1. They are multiplied by the square of the difficulty. */
  readonly SmallHp: number;
  /** Damage per attack of an ordinary enemy at difficulty 1. It is multiplied by the difficulty. */
  readonly SmallAtk: number;
}

/** A level of the player. */
export interface RivivuZivoRoleLevel extends Row {
  /** Title of a player with this level. */
  readonly Name: string;
}

export interface RivivuZivoRoleSkin extends Row {
  readonly Icon: string;
  /** How the player pays. 1: with cash, 2: with diamonds, otherwise: with the goods that have this id. */
  readonly PayType: number;
  readonly Price: number;
}
