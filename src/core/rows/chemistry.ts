import type { Row } from './Row.ts';

export interface Equipment extends Row {
  readonly State: number;
}

export interface TestTemplate extends Row {
  readonly Name: string;
  readonly icon: string;
  /** 1 when it has to be unlocked. */
  readonly Lock: number;
}

export interface Reaction extends Row {
  readonly Formula: string;
}
