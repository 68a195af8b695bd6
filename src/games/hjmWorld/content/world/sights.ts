import type { Art } from '#kit';
import { barrel, crate, fence, lamp, mineCart } from '#kit';
import { wild } from '../palette.ts';
import { bench, choppingBlock, garden, rails, signTo, well, woodpile } from './homestead.ts';
import { mines } from './plan.ts';

// Places to see between the hut and the mines, as far from the hut as the plan measures. Nothing of it stops anybody.

export type Thing = readonly [art: Art, x: number, y: number];

const besideMine = ({ x, y }: { x: number; y: number }): Thing[] => [
  [rails, x + 75, y + 118],
  [mineCart(wild, '#8a90a0'), x + 214, y + 132],
  [lamp(), x - 30, y + 128],
];
const fences = (x: number, y: number, lengths: number): Thing[] =>
  Array.from({ length: lengths }, (_, i) => [fence(), x + i * 80, y]);

/** Only for one: the hut of two is wider, and they have no mines. */
export const forOne: readonly Thing[] = [
  [signTo('right', '#ffc531'), 250, 400],
  [signTo('left', '#9df0ff'), -150, 350],
  ...besideMine(mines.kd_2),
  ...besideMine(mines.kd_3),
  [crate(wild), 1090, -700],
  [crate(wild), -2590, 2090],
  [signTo('right', '#ffc531'), 1030, -380],
  [signTo('left', '#9df0ff'), -1190, 820],
  [signTo('left', '#9df0ff'), -1680, 1010],
  ...fences(262, -214, 3),
  [garden, 360, -120],
  [well, -330, -70],
  [woodpile, -470, -90],
  [choppingBlock, -575, -70],
];

export const sights: readonly Thing[] = [
  [bench, -760, 470],
  [barrel(wild), -670, 462],
  [well, 2560, 560],
  [bench, 2330, 330],
  [woodpile, 1200, 2000],
  [choppingBlock, 1080, 2010],
  [well, -1020, -1740],
  [bench, -840, -1830],
];
