import type { Art } from '#kit';
import { barrel, bush, crate, fence, lamp, mineCart, well } from '#kit';
import { wild } from '../palette.ts';
import { bench, choppingBlock, fenceBeside, garden, gate, rails, signTo, woodpile } from './homestead.ts';
import { mines } from './plan.ts';

// Places to see between the hut and the mines, as far from the hut as the plan measures. Nothing of it stops anybody.

export type Thing = readonly [art: Art, x: number, y: number];

const besideMine = ({ x, y }: { x: number; y: number }): Thing[] => [
  [rails, x + 75, y + 118],
  [mineCart(wild, '#8a90a0'), x + 214, y + 132],
  [lamp(), x - 30, y + 128],
];
/** Around a garden, with a gate in front. */
const fenced = (x: number, y: number): Thing[] => [
  ...[-120, -40, 40].map((aside): Thing => [fence(), x + aside, y - 72]),
  [fenceBeside, x - 124, y + 110],
  [fenceBeside, x + 124, y + 110],
  [garden, x, y],
  [fence(), x - 120, y + 126],
  [gate, x, y + 126],
  [fence(), x + 40, y + 126],
];

/** Only for one: the hut of two is wider, and they have no mines. */
export const forOne: readonly Thing[] = [
  [signTo('right', '#ffc531'), 250, 400],
  [signTo('left', '#9df0ff'), -290, 176],
  ...besideMine(mines.kd_2),
  ...besideMine(mines.kd_3),
  [crate(wild), 1090, -700],
  [crate(wild), -2590, 2090],
  [signTo('right', '#ffc531'), 1030, -380],
  [signTo('left', '#9df0ff'), -1190, 820],
  [signTo('left', '#9df0ff'), -1680, 1010],
  ...fenced(384, -146),
  [bush(wild, 1, true), 640, -150],
  [bush(wild, 2), 706, -116],
  [bush(wild, 3), 610, 96],
  [well(wild), -330, -70],
  [woodpile, -470, -90],
  [choppingBlock, -575, -70],
];

export const sights: readonly Thing[] = [
  [bench, -760, 470],
  [barrel(wild), -670, 462],
  [well(wild), 2560, 560],
  [bench, 2330, 330],
  [woodpile, 1200, 2000],
  [choppingBlock, 1080, 2010],
  [well(wild), -1020, -1740],
  [bench, -840, -1830],
];
