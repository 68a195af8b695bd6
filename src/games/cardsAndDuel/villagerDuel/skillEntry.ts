import type { RoleVillager } from '#core/rows/cardBattle';

/** Hurts nobody: it only leads somewhere fast. */
export const DASH_SKILL_ID = 5;
/** Throws eggs, as long as there are some. */
export const EGG_SKILL_ID = 6;

/** A skill as a role has it, from its text in the table: "picture-count-aimed-seconds-id". */
export interface SkillEntry {
  readonly icon: string;
  /** Shown on the button when it is above 0. */
  readonly count: number;
  readonly isAimed: boolean;
  readonly cooldownS: number;
  readonly skillId: number;
}

/** The four slots of a role; an empty one is null. */
export const skillSlotsOf = ({ skill1, skill2, skill3, skill4 }: RoleVillager): (SkillEntry | null)[] =>
  [skill1, skill2, skill3, skill4].map((entry) => (entry ? parseSkillEntry(entry) : null));

function parseSkillEntry(entry: string): SkillEntry {
  const [icon = '', count, aimed, seconds, id] = entry.split('-');
  return {
    icon,
    count: Number(count),
    isAimed: Number(aimed) > 0,
    cooldownS: Number(seconds),
    skillId: Number(id),
  };
}
