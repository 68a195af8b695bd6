import type { AnnoSkill } from '#core/rows/razorora';

/** On whose side somebody fights. */
export enum AnnoyingCamp {
  My = 0,
  Enemy = 1,
}

/** What becomes of a skill: the column `Type` of its row. */
export enum AnnoyingSkillType {
  /** A blow, just ahead. */
  SkillType0 = 0,
  /** A shot that bursts where it hits. */
  SkillType1 = 1,
  /** A shot that ends where it hits. */
  SkillType2 = 2,
  /** A shot that goes through everybody, and a second one after it. */
  SkillType3 = 3,
  /** A dash that hurts. */
  SkillType4 = 4,
  /** A blast around the caster. */
  SkillType5 = 5,
  /** Two explosions at the caster's feet. */
  SkillType6 = 6,
  /** A bomb that is left behind. */
  SkillType7 = 7,
  /** A dash with a flurry of blows where it meets somebody. */
  SkillType8 = 8,
  /** A partner comes. */
  SkillType9 = 9,
}

export const isShot = ({ Type }: AnnoSkill): boolean =>
  Type >= AnnoyingSkillType.SkillType1 && Type <= AnnoyingSkillType.SkillType3;

export const isDash = ({ Type }: AnnoSkill): boolean =>
  Type === AnnoyingSkillType.SkillType4 || Type === AnnoyingSkillType.SkillType8;

/** What all figures can do, by the names of their animations. A skill names its own one as its `Act`. */
export enum AnnoyingAction {
  Idle = 'idle',
  Move = 'move',
  Jump = 'tiao',
  Roll = 'roll',
  Atk = 'atk',
  Fallen = 'fallen',
  Won = 'won',
}

export enum AnnoyingAIState {
  Idle = 0,
  Move = 1,
  Jump = 2,
  Atk = 3,
  Roll = 4,
}
