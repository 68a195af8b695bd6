/*
 * Builds the pictures of the sea floor: first the sunken objects, then a row of dunes in front
 * that buries their lower ends. Both are placed relative to `SEA_FLOOR_Y` and share one tint.
 */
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
import { SCENE_WIDTH, SEA_FLOOR_Y } from './sceneLayout.ts';
import { tintedByWater } from './waterColors.ts';

const SAND_COLOR = '#e8d8a8';
/**
 * Six dunes cover the 2200 px scene, as 5.5 is rounded up; the last one runs 200 px past the edge.
 */
const DUNE_WIDTH = 400;

/**
 * Starts and ends at y 26 with the same slope, so neighbouring dunes join without a step. The
 * dunes are placed 26 px above the floor line to make up for this offset.
 */
const crestPath = 'M0 26 Q50 14 100 26 T200 26 T300 26 T400 26';
const duneArt = art(
  DUNE_WIDTH,
  200,
  path(`${crestPath} V200 H0z`, verticalGradient(SAND_COLOR, darker(SAND_COLOR, 0.3))) +
    line(
      'M36 62 q16 -8 32 0 M230 54 q14 -7 28 0 M140 96 q18 -9 36 0 M330 104 q14 -7 28 0',
      darker(SAND_COLOR, 0.26),
      4,
    ) +
    path(crestPath, 'none', outlined),
);

/** Objects on the sea floor. `offsetY` moves them into the sand (down) or out of it, px. */
const sunkenObjects: readonly (readonly [
  art: Art,
  x: number,
  objectScale: number,
  tiltDegrees: number,
  offsetY: number,
])[] = [
  [boat(openSea, null), 700, 1.8, 14, -16],
  [seaweed('#5fc98a', 1), 468, 1.1, 0, 6],
  [coral('#ff8fa6'), 960, 0.9, 0, 4],
  [chest(openSea, true), 1330, 1, -9, 14],
  [sceneIcon('noto:anchor', 96), 1560, 1, 24, -66],
  [coral('#ffc05e'), 1690, 0.8, 0, 4],
  [seaweed('#7ad0b0', 4), 1770, 1, 0, 6],
  [chest(openSea), 250, 0.9, 8, 12],
];

/**
 * Taken at y 5430, not at the floor's own 9030.
 */
const floorTint = tintedByWater(SEA_FLOOR_Y - 3600);

/** The sea floor, with objects that others have lost. */
export const seabed: PartSource[] = [
  ...sunkenObjects.map(([objectArt, x, objectScale, tiltDegrees, offsetY]) =>
    picture(objectArt, {
      x,
      y: SEA_FLOOR_Y + offsetY,
      scaleX: objectScale,
      scaleY: objectScale,
      angle: tiltDegrees,
      ...floorTint,
    }),
  ),
  ...Array.from({ length: Math.ceil(SCENE_WIDTH / DUNE_WIDTH) }, (_, i) =>
    picture(duneArt, { x: i * DUNE_WIDTH, y: SEA_FLOOR_Y - 26, ...floorTint }),
  ),
];
