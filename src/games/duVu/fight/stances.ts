import { DuVuAttrKind } from '../attributes.ts';

/** How the staff is held; the pages of the buttons that show it. */
export enum DuVuSkillType {
  /** The fighter may walk while he charges. */
  SkillPG = 0,
  /** Each charge level has a pose of its own. */
  SkillLG = 1,
  /** Reaches far, but not wide. */
  SkillCG = 2,
}

/** How far a charged blow has come. */
export enum DuVuSkillUse {
  SkillNo = 0,
  /** The staff is being raised. */
  SkillXuLiPre = 1,
  SkillXuLi = 2,
  /** Let go: the blow begins as soon as the pose allows. */
  SkillUsing = 3,
  SkillEnd = 4,
}

/** By the names of the figure's actions. Those of a charge are below. */
export enum DuVuPlayerAct {
  Idle = 'daiji',
  Move = 'yidong',
  Atk = 'gongji',
  /** A whirl. */
  GunHua = 'gunhua',
  GunPi = 'pigun1',
}

interface StanceData {
  /** The attribute that makes its blow stronger. */
  readonly attribute: DuVuAttrKind;
  readonly chargeStart: (isWalking: boolean) => string;
  readonly chargeLoop: (level: number, isWalking: boolean) => string;
  readonly release: (level: number) => string;
  /** How much its blow grows to the side and upwards with each level. */
  readonly growthPerLevel: { readonly width: number; readonly height: number };
}

export const stances: Readonly<Record<DuVuSkillType, StanceData>> = {
  [DuVuSkillType.SkillPG]: {
    attribute: DuVuAttrKind.GunPi,
    chargeStart: (isWalking) => (isWalking ? 'pigun_xvli_yidong' : 'pigun_xvli'),
    chargeLoop: (_level, isWalking) => (isWalking ? 'pigun_xvli_zou' : 'pigun_xvli_daiji'),
    release: (level) => `pigun${level + 1}`,
    growthPerLevel: { width: 30, height: 30 },
  },
  [DuVuSkillType.SkillLG]: {
    attribute: DuVuAttrKind.GunLi,
    chargeStart: () => 'ligun_xvli1',
    chargeLoop: (level) => `ligun_xvli${level + 1}_daiji`,
    release: (level) => `ligun${level + 1}`,
    growthPerLevel: { width: 30, height: 30 },
  },
  [DuVuSkillType.SkillCG]: {
    attribute: DuVuAttrKind.GunChuo,
    chargeStart: () => 'cuogun_xvli',
    chargeLoop: () => 'cuogun_xvli_daiji',
    release: (level) => `cuogun${level + 1}`,
    growthPerLevel: { width: 30, height: 0 },
  },
};

const MIN_HIT_SIZE_PX = 150;
/** The area that a charged blow hits. */
export function hitSizeOf(stance: DuVuSkillType, level: number): { width: number; height: number } {
  const { width, height } = stances[stance].growthPerLevel;
  return { width: MIN_HIT_SIZE_PX + width * level, height: MIN_HIT_SIZE_PX + height * level };
}
