import type { Art, PartSource } from '#kit';
import {
  art,
  boat,
  chest,
  coral,
  darker,
  line,
  outlined,
  path,
  picture,
  sceneIcon,
  seaweed,
  verticalGradient,
} from '#kit';
import { openSea } from '../palette.ts';
import { SCENE_WIDTH, SEA_FLOOR } from './places.ts';
import { inWater } from './waterColors.ts';

const SAND = '#e8d8a8';
const DUNE_PX = 400;

const crest = 'M0 26 Q50 14 100 26 T200 26 T300 26 T400 26';
const sand = art(
  DUNE_PX,
  200,
  path(`${crest} V200 H0z`, verticalGradient(SAND, darker(SAND, 0.3))) +
    line(
      'M36 62 q16 -8 32 0 M230 54 q14 -7 28 0 M140 96 q18 -9 36 0 M330 104 q14 -7 28 0',
      darker(SAND, 0.26),
      4,
    ) +
    path(crest, 'none', outlined),
);

/** What has sunk to the ground, in the sand up to some depth: the lower its middle lies, the deeper. */
const sunk: readonly (readonly [thing: Art, x: number, size: number, turn: number, deep: number])[] = [
  [boat(openSea, null), 700, 1.8, 14, -16],
  [seaweed('#5fc98a', 1), 468, 1.1, 0, 6],
  [coral('#ff8fa6'), 960, 0.9, 0, 4],
  [chest(openSea, true), 1330, 1, -9, 14],
  [sceneIcon('noto:anchor', 96), 1560, 1, 24, -66],
  [coral('#ffc05e'), 1690, 0.8, 0, 4],
  [seaweed('#7ad0b0', 4), 1770, 1, 0, 6],
  [chest(openSea), 250, 0.9, 8, 12],
];

const light = inWater(SEA_FLOOR - 3600);

/** The end of the sea: whoever gets there sees that others did before him. */
export const seabed: PartSource[] = [
  ...sunk.map(([thing, x, size, turn, deep]) =>
    picture(thing, { x, y: SEA_FLOOR + deep, scaleX: size, scaleY: size, angle: turn, ...light }),
  ),
  ...Array.from({ length: Math.ceil(SCENE_WIDTH / DUNE_PX) }, (_, i) =>
    picture(sand, { x: i * DUNE_PX, y: SEA_FLOOR - 26, ...light }),
  ),
];
