import type { Art, IconName } from '#kit';
import { at, sceneIcon } from '#kit';

/** Icons of the treasures in the sea, from the cheapest to the most valuable. */
const treasureIcons: readonly IconName[] = [
  'noto:spiral-shell',
  'noto:amphora',
  'noto:old-key',
  'noto:compass',
  'noto:coin',
  'noto:ring',
  'noto:money-bag',
  'noto:crystal-ball',
  'noto:gem-stone',
  'noto:trophy',
  'noto:crown',
  'noto:treasure-chest',
];

/** Treasure pictures by name, '13001' to '13012'. The more valuable, the larger. */
export const treasurePictures: Readonly<Record<string, Art>> = Object.fromEntries(
  treasureIcons.map((name, i) => {
    const size = 62 + i * 5;
    return [`${13001 + i}`, at(-size / 2, -size / 2, sceneIcon(name, size, 3))];
  }),
);
