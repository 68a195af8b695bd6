import { DuVuAttrKind } from '../attributes.ts';

/** The stances: how the player holds the staff. The numbers are also the pages of the buttons that show the stance. */
export enum DuVuSkillType {
  /** Chop: the player can walk while charging. */
  SkillPG = 0,
  /** Pole: the staff is planted upright. Each charge level has its own animation. */
  SkillLG = 1,
  /** Thrust: the hit area gets longer with each level, but not higher. */
  SkillCG = 2,
}

/** The states of a charged attack. */
export enum DuVuSkillUse {
  /** Not charging. */
  SkillNo = 0,
  /** The animation that lifts the staff is playing. */
  SkillXuLiPre = 1,
  /** The staff is being charged. */
  SkillXuLi = 2,
  /** The button was released. The attack starts when the current animation ends. */
  SkillUsing = 3,
  /** The animation of the attack is playing. */
  SkillEnd = 4,
}

/** Animations of the player. Those for charging are in `stances`. */
export enum DuVuPlayerAct {
  Idle = 'daiji',
  Move = 'yidong',
  Atk = 'gongji',
  /** Swings the staff around the head. */
  GunHua = 'gunhua',
  GunPi = 'pigun1',
}

interface StanceData {
  /** The attribute that makes the charged attack stronger. */
  readonly attribute: DuVuAttrKind;
  readonly chargeStartAnimation: (isWalking: boolean) => string;
  readonly chargeLoopAnimation: (level: number, isWalking: boolean) => string;
  readonly releaseAnimation: (level: number) => string;
  /** How much larger the hit area gets with each charge level, in pixels. */
  readonly growthPerLevel: { readonly width: number; readonly height: number };
}

export const stances: Readonly<Record<DuVuSkillType, StanceData>> = {
  [DuVuSkillType.SkillPG]: {
    attribute: DuVuAttrKind.GunPi,
    chargeStartAnimation: (isWalking) => (isWalking ? 'pigun_xvli_yidong' : 'pigun_xvli'),
    chargeLoopAnimation: (_level, isWalking) => (isWalking ? 'pigun_xvli_zou' : 'pigun_xvli_daiji'),
    releaseAnimation: (level) => `pigun${level + 1}`,
    growthPerLevel: { width: 30, height: 30 },
  },
  [DuVuSkillType.SkillLG]: {
    attribute: DuVuAttrKind.GunLi,
    chargeStartAnimation: () => 'ligun_xvli1',
    chargeLoopAnimation: (level) => `ligun_xvli${level + 1}_daiji`,
    releaseAnimation: (level) => `ligun${level + 1}`,
    growthPerLevel: { width: 30, height: 30 },
  },
  [DuVuSkillType.SkillCG]: {
    attribute: DuVuAttrKind.GunChuo,
    chargeStartAnimation: () => 'cuogun_xvli',
    chargeLoopAnimation: () => 'cuogun_xvli_daiji',
    releaseAnimation: (level) => `cuogun${level + 1}`,
    growthPerLevel: { width: 30, height: 0 },
  },
};

const MIN_SMASH_AREA_SIZE_PX = 150;
/** Size of the area that a charged attack hits, in pixels. */
export function hitSizeOf(stance: DuVuSkillType, level: number): { width: number; height: number } {
  const { width, height } = stances[stance].growthPerLevel;
  return { width: MIN_SMASH_AREA_SIZE_PX + width * level, height: MIN_SMASH_AREA_SIZE_PX + height * level };
}
