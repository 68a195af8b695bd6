import type { Row } from './Row.ts';

export interface RivivuZivoBox extends Row {
  readonly Difficulty: number;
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
  readonly Icon: string;
  readonly Quality: number;
  readonly Type: number;
}

export interface RivivuZivoGameLevel extends Row {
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
