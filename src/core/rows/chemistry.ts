import type { Row } from './Row.ts';

/** What a video unlocks. */
export interface Lockable extends Row {
  readonly Name: string;
  /** 1 when it has to be unlocked. */
  readonly Lock: number;
}

export interface Equipment extends Lockable {
  readonly icon: string;
  /** The page of the menu on which it stands. */
  readonly State: number;
}

export interface TestTemplate extends Lockable {
  readonly icon: string;
}

/** Something that a vessel can hold. */
export interface Chemical extends Row {
  /** 0 a liquid, 1 lumps, 2 a powder. */
  readonly State: number;
  /** The page of every controller that shows its colour. */
  readonly Colour: number;
  /** Of a liquid: nothing stays of it when it boils away. */
  readonly Volatile?: 1;
}

export interface ChemicalsMenu extends Chemical, Lockable {
  readonly Bottle: string;
  readonly FormulaText: string;
}

export interface Reaction extends Row {
  /** The ids of what reacts. */
  readonly Formula: readonly number[];
  readonly Result: number;
  /** From 1 to 10: happens only in a vessel that is as hot. */
  readonly Heat?: number;
  /** The liquid that stays above a precipitate. */
  readonly Solution?: number;
  /** What is seen meanwhile, besides colours. */
  readonly Effect?: 'gas' | 'smoke' | 'steam' | 'violet' | 'flare';
  /** What the player is told has come of it. */
  readonly Name: string;
}
