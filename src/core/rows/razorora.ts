import type { Row } from './Row.ts';

/** A fighter. The player can choose it, summon it as a partner, or meet it as a boss. */
export interface AnnoRole extends Row {
  readonly Name: string;
  readonly Icon: string;
  readonly Price: number;
  readonly Hp: number;
  /** Width of the fighter in pixels. */
  readonly W: number;
  /** Height of the fighter in pixels. */
  readonly H: number;
  /** Name of the figure. */
  readonly Sk: string;
  /** Picture of the head next to the life bar. */
  readonly Head: string;
  /** Ids of the skills that the player has as this fighter. */
  readonly Skills: readonly number[];
  /** Ids of the skills that the fighter has as a summoned partner. */
  readonly ZhSkill: readonly number[];
  /** Ids of the skills that the fighter has as a boss. */
  readonly BossSkills: readonly number[];
  /** Hit points of the fighter as a summoned partner. */
  readonly ZhHp: number;
}

/** A skill of a fighter. */
export interface AnnoSkill extends Row {
  /**
   * 0: hit, 1: exploding shot, 2: shot, 3: two piercing shots, 4: dash, 5: quake, 6: explosions, 7: bomb, 8: dash and
   * several hits, 9: summons a partner. Same as `AnnoyingSkillType`.
   */
  readonly Type: number;
  /** Picture on the button. */
  readonly icon: string;
  /** Cooldown in seconds. */
  readonly CD: number;
  /** Width in pixels of the area that is hit. */
  readonly W: number;
  /** Height in pixels of the area that is hit. */
  readonly H: number;
  /** Animation of the figure that uses the skill. */
  readonly Act: string;
  /** Picture of the projectile or the attack; empty for none. */
  readonly MoveIcon: string;
  readonly Sound: string;
  /** Damage per hit. */
  readonly Atk: number;
}
