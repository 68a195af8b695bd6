import type { Row } from './Row.ts';

/** An attribute of the player that can be levelled up. Some columns call it a skill. */
export interface DuVuAttribute extends Row {
  readonly name: string;
  /** The value at level 0. The healing of the gourd contains two numbers: hit points × 100 + mana. */
  readonly Base: number;
  /** Added to the value per level. */
  readonly Up: number;
  /** Maximum level. */
  readonly max: number;
}

/** A level of an attribute. */
export interface DuVuSkill extends Row {
  /** Id of the attribute in `DuVuAttributes`. */
  readonly SkillType: number;
  readonly Level: number;
  readonly Desc: string;
  /** Number of times that the staff can be charged. */
  readonly Point?: number;
  /** The damage of a charged attack is the player's attack × `Atk` × `AtkRate`. */
  readonly Atk?: number;
  readonly AtkRate?: number;
}
