import type { RoleVillager } from '#core/rows/cardBattle';

/** A skill of a villager. */
export interface SkillEntry {
  readonly icon: string;
  /** Shown on the button if it is greater than 0. */
  readonly count: number;
  readonly isAimed: boolean;
  readonly cooldownS: number;
  readonly skillId: number;
}

/** Returns the skills in the four slots of a villager. Empty slots are null. */
export const skillSlotsOf = ({ skill1, skill2, skill3, skill4 }: RoleVillager): (SkillEntry | null)[] =>
  [skill1, skill2, skill3, skill4].map((skillText) => (skillText ? parseSkillEntry(skillText) : null));

/** The table stores a skill as the text "picture-count-aimed-seconds-id". */
function parseSkillEntry(skillText: string): SkillEntry {
  const [icon = '', count, isAimed, cooldownS, skillId] = skillText.split('-');
  return {
    icon,
    count: Number(count),
    isAimed: Number(isAimed) > 0,
    cooldownS: Number(cooldownS),
    skillId: Number(skillId),
  };
}
