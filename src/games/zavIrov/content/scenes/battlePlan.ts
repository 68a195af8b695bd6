import type { Patch } from '#kit';
import { distanceToPaths, isOutside } from '#kit';
import type { Road } from './pointsAlong.ts';
import { pointsAlong } from './pointsAlong.ts';

// The layout of the battle map. It is the same for all three battles.

export const BATTLE_MAP_SIZE = { width: 5600, height: 3600 } as const;

export interface Position {
  readonly x: number;
  readonly y: number;
}

export const boxPositions = [
  { x: 3500, y: 520 },
  // The first box on the way, close to the start.
  { x: 1500, y: 700 },
  { x: 4100, y: 1700 },
  { x: 1500, y: 3400 },
  { x: 3000, y: 3200 },
  { x: 5200, y: 3300 },
] as const;

/** Areas without plants around the boxes. */
export const boxClearings: readonly Patch[] = boxPositions.map(({ x, y }) => ({
  x,
  y: y + 14,
  rx: 180,
  ry: 96,
}));

/**
 * Close to the starting position, so that the player sees it at once. It is a little larger than the ring that marks
 * it.
 */
export const homeArea = { x: 140, y: 400, width: 260, height: 200 } as const;

/** One road from home past all boxes and back, and a short cut. */
export const roads: readonly Road[] = [
  [
    [270, 500],
    [560, 520],
    [1040, 640],
    [1500, 740],
    [2050, 690],
    [2750, 600],
    [3500, 570],
    [3960, 860],
    [4020, 1300],
    [4100, 1750],
    [4460, 2200],
    [4960, 2700],
    [5200, 3350],
    [4500, 3290],
    [3800, 3160],
    [3000, 3250],
    [2250, 3340],
    [1500, 3450],
    [1060, 2850],
    [800, 2200],
    [560, 1500],
    [620, 1000],
    [560, 520],
  ],
  [
    [1500, 740],
    [1820, 1250],
    [2500, 1580],
    [3250, 1820],
    [4100, 1750],
  ],
];

/** Signposts beside the roads that point home. */
export const signpostPositions = [
  { x: 1130, y: 560 },
  { x: 2370, y: 575 },
  { x: 3120, y: 500 },
  { x: 4180, y: 1160 },
  { x: 680, y: 1300 },
  { x: 900, y: 2180 },
  { x: 2240, y: 1380 },
  { x: 3260, y: 1730 },
  { x: 4760, y: 2360 },
  { x: 3900, y: 3080 },
  { x: 2260, y: 3250 },
] as const;

/** Water, or a different liquid in some landscapes. */
export const ponds: readonly Patch[] = [
  { x: 2980, y: 1130, rx: 330, ry: 150 },
  { x: 2060, y: 2500, rx: 270, ry: 130 },
  { x: 5080, y: 1560, rx: 230, ry: 120 },
];

/** Old gates across the vertical parts of the roads. */
export const gatePositions = [
  { x: 676, y: 1880 },
  { x: 4056, y: 1560 },
  { x: 940, y: 2560 },
  { x: 5080, y: 2960 },
] as const;

/** Areas surrounded by standing stones. */
export const stoneCircles: readonly Patch[] = [
  [1200, 1330],
  [2860, 2360],
  [3720, 2560],
  [4800, 800],
  [5180, 2140],
  [1560, 2760],
].map(([x = 0, y = 0]) => ({ x, y, rx: 150, ry: 92 }));

const landmarks: readonly Position[] = [
  ...boxPositions,
  ...signpostPositions,
  ...gatePositions,
  ...[150, 270, 390].map((x) => ({ x, y: homeArea.y + homeArea.height / 2 + 40 })),
];

const roadPoints = roads.map((way) => pointsAlong(way, 40).map(({ x, y }) => [x, y] as const));

/** Whether a position is far from all boxes. The boxes have their own lanterns. */
export const isFarFromBoxes = (position: Position): boolean => isOutside(position, boxClearings, 90);

/** Whether an object with this radius can be placed here without hiding roads, landmarks or ponds. */
export const isFreePosition = (position: Position, radius: number): boolean =>
  distanceToPaths(roadPoints, position) > radius + 70 &&
  landmarks.every(({ x, y }) => Math.hypot(position.x - x, position.y - y) > radius + 120) &&
  isOutside(position, [...ponds, ...stoneCircles, ...boxClearings], radius + 20);
