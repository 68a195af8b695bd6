import type { Row } from './Row.ts';

export interface DuVuAttribute extends Row {
  readonly name: string;
  /** The value at level 0. */
  readonly Base: number;
  /** Added per level. */
  readonly Up: number;
  /** Maximum level. */
  readonly max: number;
}

/** A level of a skill. */
export interface DuVuSkill extends Row {
  /** Id of the attribute that this level belongs to. */
  readonly SkillType: number;
  readonly Level: number;
  readonly Desc: string;
  /** Number of times that the staff can be charged. */
  readonly Point?: number;
  /** The two factors that turn the player's attack into the damage of a charged attack. */
  readonly Atk?: number;
  readonly AtkRate?: number;
}
