import type { AnnoSkill } from '#core/rows/razorora';

/** The two sides of a fight: the player with their partners, and the enemies. */
export enum AnnoyingCamp {
  My = 0,
  Enemy = 1,
}

/** The effect of a skill: the column `Type` of its table row. */
export enum AnnoyingSkillType {
  /** A hit directly in front of the fighter. */
  SkillType0 = 0,
  /** A shot that explodes when it hits. */
  SkillType1 = 1,
  /** A shot that disappears when it hits. */
  SkillType2 = 2,
  /** Two shots that pass through all enemies. */
  SkillType3 = 3,
  /** A dash that damages enemies on its way. */
  SkillType4 = 4,
  /** A quake around the caster. */
  SkillType5 = 5,
  /** Two explosions at the caster's feet. */
  SkillType6 = 6,
  /** A bomb that stays in place and explodes later. */
  SkillType7 = 7,
  /** A dash that stops at the first enemy and is followed by several hits. */
  SkillType8 = 8,
  /** Summons a partner. */
  SkillType9 = 9,
}

/** Readable names for the skill types, whose own names are fixed. */
export const SkillKind = {
  Melee: AnnoyingSkillType.SkillType0,
  ExplosiveShot: AnnoyingSkillType.SkillType1,
  SingleShot: AnnoyingSkillType.SkillType2,
  PiercingShots: AnnoyingSkillType.SkillType3,
  PiercingDash: AnnoyingSkillType.SkillType4,
  Quake: AnnoyingSkillType.SkillType5,
  Explosions: AnnoyingSkillType.SkillType6,
  Bomb: AnnoyingSkillType.SkillType7,
  StoppingDash: AnnoyingSkillType.SkillType8,
  Partner: AnnoyingSkillType.SkillType9,
} as const;

export const isShot = ({ Type }: AnnoSkill): boolean =>
  Type >= SkillKind.ExplosiveShot && Type <= SkillKind.PiercingShots;

export const isDash = ({ Type }: AnnoSkill): boolean =>
  Type === SkillKind.PiercingDash || Type === SkillKind.StoppingDash;

/** The animations that all figures have. The animation of a skill is in the column `Act` of its table row. */
export enum AnnoyingAction {
  Idle = 'idle',
  Move = 'move',
  Jump = 'tiao',
  Roll = 'roll',
  Atk = 'atk',
  Defeated = 'fallen',
  Victorious = 'won',
}

/** What a fighter's AI does at the moment. "Annoying" at the start of a name only marks it as part of this game. */
export enum AnnoyingAIState {
  Idle = 0,
  Move = 1,
  Jump = 2,
  Atk = 3,
  Roll = 4,
}
