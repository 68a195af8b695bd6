import type { Art } from '#kit';
import { icon } from '#kit';

/** Names of the icons on the skill buttons, by skill id. */
const iconNames: Readonly<Record<number, string>> = {
  1: 'grapple',
  2: 'charged-arrow',
  3: 'whirlwind',
  4: 'earth-crack',
  5: 'sprint',
  6: 'big-egg',
  7: 'pitchfork',
  8: 'muscle-up',
  9: 'fire-ring',
  10: 'laser-blast',
  11: 'cactus',
  12: 'fire-dash',
  13: 'ghost',
  14: 'shield-bash',
  15: 'bull',
  16: 'direwolf',
};

/** The icons by the names that the table of villagers uses. */
export const skillPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  Object.entries(iconNames).map(([id, name]) => [
    `duelSkill${id}`,
    icon(`game-icons:${name}`, 64, '#ffffff'),
  ]),
);
