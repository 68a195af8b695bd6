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

interface StanceActs {
  /** The attribute that makes its blow stronger. */
  readonly kind: DuVuAttrKind;
  readonly raise: (walks: boolean) => string;
  readonly keep: (level: number, walks: boolean) => string;
  readonly release: (level: number) => string;
  /** How much its blow grows to the side and upwards with each level. */
  readonly grows: { readonly width: number; readonly height: number };
}

export const stances: Readonly<Record<DuVuSkillType, StanceActs>> = {
  [DuVuSkillType.SkillPG]: {
    kind: DuVuAttrKind.GunPi,
    raise: (walks) => (walks ? 'pigun_xvli_yidong' : 'pigun_xvli'),
    keep: (_level, walks) => (walks ? 'pigun_xvli_zou' : 'pigun_xvli_daiji'),
    release: (level) => `pigun${level + 1}`,
    grows: { width: 30, height: 30 },
  },
  [DuVuSkillType.SkillLG]: {
    kind: DuVuAttrKind.GunLi,
    raise: () => 'ligun_xvli1',
    keep: (level) => `ligun_xvli${level + 1}_daiji`,
    release: (level) => `ligun${level + 1}`,
    grows: { width: 30, height: 30 },
  },
  [DuVuSkillType.SkillCG]: {
    kind: DuVuAttrKind.GunChuo,
    raise: () => 'cuogun_xvli',
    keep: () => 'cuogun_xvli_daiji',
    release: (level) => `cuogun${level + 1}`,
    grows: { width: 30, height: 0 },
  },
};

const SMALLEST_PX = 150;
/** The area that a charged blow hits. */
export function reachOf(stance: DuVuSkillType, level: number): { width: number; height: number } {
  const { width, height } = stances[stance].grows;
  return { width: SMALLEST_PX + width * level, height: SMALLEST_PX + height * level };
}
