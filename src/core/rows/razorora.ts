import type { Row } from './Row.ts';

export interface AnnoRole extends Row {
  readonly Name: string;
  readonly Icon: string;
  readonly Price: number;
  readonly Hp: number;
  readonly W: number;
  readonly H: number;
  /** The skeleton. */
  readonly Sk: string;
  readonly Head: string;
  /** The skills as the player, as a summoned partner and as the boss. */
  readonly Skills: readonly number[];
  readonly ZhSkill: readonly number[];
  readonly BossSkills: readonly number[];
  /** The hit points as a partner. */
  readonly ZhHp: number;
}

export interface AnnoSkill extends Row {
  /** What becomes of it: 0 to 9, as `AnnoyingSkillType` names them. */
  readonly Type: number;
  readonly icon: string;
  /** Seconds. */
  readonly CD: number;
  /** The size of what hurts. */
  readonly W: number;
  readonly H: number;
  /** What the figure does meanwhile. */
  readonly Act: string;
  /** The picture of what flies or strikes; empty for none. */
  readonly MoveIcon: string;
  readonly Sound: string;
  readonly Atk: number;
}
