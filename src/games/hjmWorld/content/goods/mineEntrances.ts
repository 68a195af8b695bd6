import type { Art, Color } from '#kit';
import { art, box, darker, disc, groundShadow, lighter, line, moved, outlined, path } from '#kit';
import { wild } from '../palette.ts';

const [WIDTH, HEIGHT] = [150, 124];
const { wood, stone } = wild;

/** The entrance of a mine, with a gem in the colour of its ore. */
const mineEntrance = (gemColor: Color): Art =>
  art(
    WIDTH,
    HEIGHT,
    moved(75, 117, groundShadow(74, 6)) +
      path('M6 118 L10 62 Q30 8 75 6 Q120 8 140 62 L144 118z', stone, outlined) +
      path('M16 64 Q34 16 75 14 Q92 14 104 22 Q62 30 50 66z', lighter(stone, 0.3)) +
      path('M38 118 V62 H112 V118z', '#2b2430', outlined) +
      line('M50 110 H100 M54 98 H96', darker(wood, 0.2), 5) +
      [34, 102].map((x) => box(x, 54, 14, 64, 3, wood, outlined)).join('') +
      box(26, 44, 98, 16, 4, lighter(wood, 0.15), outlined) +
      disc(75, 28, 11, gemColor, outlined) +
      disc(72, 25, 3.5, '#ffffff'),
  );

/** The entrances of mines 1 to 3. The names are fixed ("kd" means mine). */
export const mineEntrances = {
  kd_1: mineEntrance('#e2854a'),
  kd_2: mineEntrance('#ffc531'),
  kd_3: mineEntrance('#9df0ff'),
} as const;
