import type { Row } from './Row.ts';

/** An attribute of the player that can be levelled up. Some columns call it a skill. */
export interface DuVuAttribute extends Row {
  readonly name: string;
  /**
   * Value of the attribute at level 0. For the gourd, one number stores both kinds of healing: hit points × 100 + mana.
   */
  readonly Base: number;
  /** Number that each level adds to the value. */
  readonly Up: number;
  /** Maximum level of the attribute. */
  readonly max: number;
}

/** A level of an attribute. */
export interface DuVuSkill extends Row {
  /** Id of the attribute in `DuVuAttributes`. Some columns call attributes "skills". */
  readonly SkillType: number;
  /** Level of the attribute, from 0. */
  readonly Level: number;
  /** Description for the player. */
  readonly Desc: string;
  /** For the attribute that controls charging: number of times that the staff can be charged. */
  readonly Point?: number;
  /** For charged attacks: a damage factor. The damage is the player's attack × `Atk` × `AtkRate`. */
  readonly Atk?: number;
  /** For charged attacks: another damage factor. The damage is the player's attack × `Atk` × `AtkRate`. */
  readonly AtkRate?: number;
}
