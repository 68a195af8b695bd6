import type { Row } from './Row.ts';

export interface DuVuAttribute extends Row {
  readonly name: string;
  /** What a level adds. */
  readonly Up: number;
}

export interface DuVuSkill extends Row {
  readonly SkillType: number;
  readonly Level: number;
}
