import type { Row } from './Row.ts';

export interface AnnoRole extends Row {
  readonly Name: string;
  readonly Icon: string;
  readonly Price: number;
  readonly Hp: number;
  readonly W: number;
  readonly H: number;
  /** Name of the skeleton. */
  readonly Sk: string;
  readonly Head: string;
  /** Skill ids of the role as the player. `ZhSkill` are those of a summoned partner, `BossSkills` those of the boss. */
  readonly Skills: readonly number[];
  readonly ZhSkill: readonly number[];
  readonly BossSkills: readonly number[];
  /** Hit points as a summoned partner. */
  readonly ZhHp: number;
}

export interface AnnoSkill extends Row {
  /** An `AnnoyingSkillType`, from 0 to 9. */
  readonly Type: number;
  readonly icon: string;
  /** Cooldown in seconds. */
  readonly CD: number;
  /** Size of the area that is hit. */
  readonly W: number;
  readonly H: number;
  /** Animation of the figure that uses the skill. */
  readonly Act: string;
  /** Picture of the projectile or the attack; empty for none. */
  readonly MoveIcon: string;
  readonly Sound: string;
  readonly Atk: number;
}
