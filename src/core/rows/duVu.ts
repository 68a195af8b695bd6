import type { Row } from './Row.ts';

export interface DuVuAttribute extends Row {
  readonly name: string;
  /** The value at level 0. */
  readonly Base: number;
  /** What a level adds. */
  readonly Up: number;
  /** The highest level. */
  readonly max: number;
}

/** What a level of a skill gives. */
export interface DuVuSkill extends Row {
  /** The attribute that it is a level of. */
  readonly SkillType: number;
  readonly Level: number;
  readonly Desc: string;
  /** How often the staff can be charged. */
  readonly Point?: number;
  /** What a charged blow does, by two factors of the attack. */
  readonly Atk?: number;
  readonly AtkRate?: number;
}
