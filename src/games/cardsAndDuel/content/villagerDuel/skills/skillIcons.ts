import type { Art } from '#kit';
import { icon } from '#kit';
import { SkillId } from '../../../villagerDuel/SkillId.ts';

/** Names of the icons on the skill buttons, by skill id. */
const iconNames: Readonly<Record<number, string>> = {
  [SkillId.Hook]: 'grapple',
  [SkillId.Arrow]: 'charged-arrow',
  [SkillId.Whirl]: 'whirlwind',
  [SkillId.Rocks]: 'earth-crack',
  [SkillId.Dash]: 'sprint',
  [SkillId.Egg]: 'big-egg',
  [SkillId.PitchforkDash]: 'pitchfork',
  [SkillId.Grow]: 'muscle-up',
  [SkillId.FireRing]: 'fire-ring',
  [SkillId.Beam]: 'laser-blast',
  [SkillId.Cactus]: 'cactus',
  [SkillId.FireDash]: 'fire-dash',
  [SkillId.Ghost]: 'ghost',
  [SkillId.ShieldDash]: 'shield-bash',
  [SkillId.Bull]: 'bull',
  [SkillId.Dog]: 'direwolf',
};

/** The icons by the names that the table of villagers uses. */
export const skillPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  Object.entries(iconNames).map(([id, name]) => [
    `duelSkill${id}`,
    icon(`game-icons:${name}`, 64, '#ffffff'),
  ]),
);
