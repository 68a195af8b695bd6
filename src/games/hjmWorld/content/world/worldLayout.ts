import type { Patch, Point } from '#kit';
import { CELL_SIZE } from '../goods/blocks.ts';

// Positions of everything between the hut and the mines.

/** 105 cells. */
export const WORLD_SIDE = 105 * CELL_SIZE;
/** The hut is in the middle of the world. All other positions are relative to it. */
export const WORLD_CENTER = WORLD_SIDE / 2;

/** Upper left corners of the entrances to mines 1 to 3. They exist only for a single player. */
export const minePositions = {
  kd_1: { x: 262, y: 0 },
  kd_2: { x: 1150, y: -900 },
  kd_3: { x: -2500, y: 1900 },
} as const;

export const ROAD_WIDTH = 84;
export const roads: readonly (readonly Point[])[] = [
  // From the door to the first mine.
  [
    [0, 130],
    [24, 250],
    [180, 300],
    [337, 132],
  ],
  // To the second mine, along the pond.
  [
    [180, 300],
    [480, 420],
    [780, 250],
    [900, -80],
    [1150, -400],
    [1225, -766],
  ],
  // To the third mine, past the bench.
  [
    [24, 250],
    [-220, 480],
    [-700, 560],
    [-1080, 900],
    [-1560, 1120],
    [-1900, 1640],
    [-2160, 2200],
    [-2425, 2036],
  ],
  // Around the area near the hut.
  [
    [1150, -400],
    [1900, -260],
    [2450, 500],
    [2200, 1500],
    [1300, 2100],
    [200, 1900],
    [-700, 1500],
    [-1560, 1120],
  ],
  [
    [-1080, 900],
    [-1500, 100],
    [-1600, -900],
    [-900, -1700],
    [200, -1900],
    [1000, -1500],
    [1480, -900],
    [1225, -740],
  ],
];

export const ponds: readonly Patch[] = [
  { x: 820, y: 620, rx: 250, ry: 110 },
  { x: -760, y: -420, rx: 230, ry: 120 },
  { x: -1250, y: 1600, rx: 240, ry: 120 },
  { x: 1500, y: 1000, rx: 280, ry: 130 },
  { x: 100, y: -1450, rx: 260, ry: 110 },
  { x: 3300, y: -1900, rx: 300, ry: 140 },
  { x: -3300, y: -1400, rx: 280, ry: 130 },
  { x: 700, y: 3400, rx: 300, ry: 130 },
];
