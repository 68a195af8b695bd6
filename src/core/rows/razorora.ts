import type { Row } from './Row.ts';

export interface AnnoRole extends Row {
  readonly Name: string;
  readonly Icon: string;
  readonly Price: number;
  readonly Hp: number;
  /** Width and height in pixels. */
  readonly W: number;
  readonly H: number;
  /** Name of the figure. */
  readonly Sk: string;
  /** Picture of the head next to the life bar. */
  readonly Head: string;
  /** Ids of the skills that the player has with this role. */
  readonly Skills: readonly number[];
  /** Ids of the skills that the role has as a summoned partner. */
  readonly ZhSkill: readonly number[];
  /** Ids of the skills that the role has as a boss. */
  readonly BossSkills: readonly number[];
  /** Hit points as a summoned partner. */
  readonly ZhHp: number;
}

export interface AnnoSkill extends Row {
  /** How the skill works: an `AnnoyingSkillType` from 0 to 9. */
  readonly Type: number;
  readonly icon: string;
  /** Cooldown in seconds. */
  readonly CD: number;
  /** Size in pixels of the area that is hit. */
  readonly W: number;
  readonly H: number;
  /** Animation of the figure that uses the skill. */
  readonly Act: string;
  /** Picture of the projectile or the attack; empty for none. */
  readonly MoveIcon: string;
  readonly Sound: string;
  /** Damage. */
  readonly Atk: number;
}
