/*
 * Builds the mountain map, on which the player goes from the left through three dividing walls to
 * the boss. The constants describe the layout as plain data, and `mountainMap` turns them into
 * parts from back to front: ground, path and circles, then walls, obstacles, plants and
 * decorations, and finally the markers. Several lists depend on each other by position: the yards
 * meet under the dividing walls, and the path leads through the gaps. Change them together.
 */
import type { Art, ComponentSource } from '#kit';
import {
  component,
  groundTile,
  picture,
  scaled,
  templeGate,
  tent,
  tiledBeyondMap,
  torch,
  woodsAround,
} from '#kit';
import { temple } from '../palette.ts';
import { banner, decorationAt, drum, lantern, staffRack } from './decorations.ts';
import {
  camp,
  kerbAt,
  pathArrow,
  pavedFloor,
  rakedSand,
  sandTile,
  scatteredLeaves,
  slabTile,
} from './ground.ts';
import { flowerBed, lootPile, pond } from './obstacles.ts';
import { bushRow, greenBush, maples, plantAt, positionsAlong } from './plants.ts';
import { stoneCircle, trigramRing, yinYang } from './stoneCircles.ts';
import type { Area } from './walls.ts';
import { areaMarker, grassWall, positionMarker, wall } from './walls.ts';

const MOUNTAIN_SIZE = { width: 4000, height: 1300 } as const;
const [TOP_Y, BOTTOM_Y] = [110, 1210] as const;

/**
 * The side walls overlap the upper and lower ones, from y 60 to 1280, so the corners are closed.
 * These four take the wall numbers 0 to 3.
 */
const borderWalls: readonly Area[] = [
  [0, 0, MOUNTAIN_SIZE.width, TOP_Y],
  [0, BOTTOM_Y, MOUNTAIN_SIZE.width, MOUNTAIN_SIZE.height - BOTTOM_Y],
  [0, 60, 90, MOUNTAIN_SIZE.height - 80],
  [MOUNTAIN_SIZE.width - 90, 60, 90, MOUNTAIN_SIZE.height - 80],
];
/** Walls that divide the mountain into yards. The gap in each wall is at a different height. */
const yardWalls: readonly Area[] = [
  [900, 60, 90, 700],
  [1680, 560, 90, 700],
  [2480, 60, 90, 420],
  [2480, 850, 90, 410],
];
/** Obstacles in the yards: flower beds, ponds and piles of loot. */
const obstacles = [
  [flowerBed, [420, 330, 220, 100]],
  [flowerBed, [420, 900, 220, 100]],
  [pond, [1180, 420, 260, 100]],
  [pond, [1420, 910, 180, 100]],
  [lootPile, [1880, 560, 150, 150]],
  [lootPile, [2060, 770, 230, 100]],
  [flowerBed, [3810, 300, 100, 200]],
  [flowerBed, [3810, 900, 100, 200]],
] as const;

/** Each yard has its own ground, from one dividing wall to the next. */
const groundArea = tiledBeyondMap(MOUNTAIN_SIZE);
/**
 * Each `from` must equal the `to` before it, or the ground gets a gap. The borders are the middle
 * lines of the dividing walls, such as 900 + 45 = 945, so the seam shows only in the wall gaps,
 * where a kerb covers it. The first and last yard extend to the ends of `groundArea`.
 */
const yards: readonly (readonly [tile: Art, from: number, to: number])[] = [
  [sandTile, groundArea.x, 945],
  [groundTile({ ...temple, ground: '#bdb163' }, 'grass'), 945, 1725],
  [groundTile(temple, 'soil'), 1725, 2525],
  [sandTile, 2525, groundArea.x + groundArea.width],
];

/**
 * Enemies of a group attack together. The first ones are alone, and later groups get larger, so that one charged attack
 * hits many.
 */
const enemyGroups: readonly (readonly [x: number, y: number, size: number])[] = [
  [720, 690, 1],
  [780, 260, 1],
  [280, 1080, 1],
  [820, 850, 2],
  [800, 1120, 3],
  [1280, 1060, 4],
  [1480, 700, 5],
  [1190, 290, 6],
  [1540, 290, 6],
  [1962, 320, 6],
  [2288, 320, 7],
  [2288, 640, 8],
  [1962, 1080, 8],
  [2288, 1080, 8],
  [2830, 680, 9],
  [2830, 360, 10],
  [2830, 1010, 10],
];
/** Far enough for each enemy to be visible. */
const ENEMY_SPACING = { x: 116, y: 92 } as const;
/**
 * One flat list for all groups, 95 positions in total. The order of `enemyGroups` therefore
 * decides the number in each marker name.
 */
const enemyPositions = enemyGroups.flatMap(([x, y, size]) => {
  // Makes the group about as wide as it is deep: 5 enemies get 3 columns and 2 rows, 10 get 4
  // columns and 3 rows.
  const columns = Math.ceil(Math.sqrt(size));
  const rows = Math.ceil(size / columns);
  return Array.from({ length: size }, (_, i) => {
    const [column, row] = [i % columns, Math.floor(i / columns)];
    // Centres the columns on the group and shifts alternate rows by a quarter column to the left
    // or right, so that enemies don't stand exactly behind each other. For the group of 5 at
    // (1480, 700), the first stands at (1335, 654) and the last at (1509, 746). A single enemy
    // stands 29 to the left of its given x.
    const columnOffset = column - (columns - 1) / 2 + (row % 2 ? 0.25 : -0.25);
    return [x + columnOffset * ENEMY_SPACING.x, y + (row - (rows - 1) / 2) * ENEMY_SPACING.y] as const;
  });
});
/** The path around the walls, from gate to gate to the boss. */
const pathAreas: readonly Area[] = [
  [90, 580, 760, 160],
  [690, 740, 160, 140],
  [690, 880, 710, 160],
  [1240, 720, 160, 160],
  [1240, 560, 400, 160],
  [1480, 400, 160, 160],
  [1480, 240, 780, 160],
  [2100, 400, 160, 180],
  [2100, 580, 900, 160],
];
/**
 * The angle turns an arrow clockwise from pointing right, so 90 points down and -90 up. Each arrow
 * lies on the middle line of a piece of `pathAreas` and has to move with it.
 */
const pathArrows: readonly (readonly [x: number, y: number, angle: number])[] = [
  [560, 660, 0],
  [770, 810, 90],
  [1100, 960, 0],
  [1320, 800, -90],
  [1560, 480, -90],
  [1860, 320, 0],
  [2180, 490, 90],
  [2700, 660, 0],
];
const torchArt = scaled(1.2, torch(temple));
const tentArt = tent({ ...temple, primaryButton: '#8f8a5a' });
/** Decorations along the upper wall. */
const wallDecorations: readonly (readonly [what: Art, x: number])[] = [
  [staffRack, 240],
  [lantern, 420],
  [drum, 640],
  [lantern, 820],
  [lantern, 1080],
  [banner('武', '#b8402f'), 1300],
  [lantern, 1640],
  [tentArt, 1870],
  [banner('妖', '#4f6a9a'), 2010],
  [tentArt, 2150],
  [torchArt, 2280],
  [tentArt, 2390],
  [banner('王', '#6a4a8a'), 2980],
  [torchArt, 3080],
  [torchArt, 3520],
  [banner('王', '#6a4a8a'), 3600],
];
/**
 * The stone circle, the trigram ring, the gate and the boss marker all take their x from here.
 */
const BOSS_POSITION = { x: 3300, y: 700 } as const;

/**
 * Wall numbers continue from list to list: 0 to 3 for the border, 4 to 7 for the dividing walls
 * and 8 to 15 for the obstacles. The offsets use the list lengths, so adding a wall renumbers
 * those after it but creates no duplicates.
 */
export const mountainMap: ComponentSource = component('GameMap', MOUNTAIN_SIZE.width, MOUNTAIN_SIZE.height, {
  parts: [
    ...yards.map(([tile, from, to]) => picture(tile, { ...groundArea, x: from, width: to - from })),
    ...yards.slice(1).map(([, from]) => kerbAt(from, groundArea.y, groundArea.height)),
    ...woodsAround(MOUNTAIN_SIZE, maples),
    ...pavedFloor(slabTile, ...pathAreas),
    ...scatteredLeaves(120, [110, 180, 3780, 1000]),
    ...stoneCircle(BOSS_POSITION.x, BOSS_POSITION.y, 420, '#b98a78'),
    ...stoneCircle(240, 660, 130, '#d8a15c'),
    picture(yinYang, { x: 240, y: 660 }),
    picture(rakedSand, { x: 400, y: 1110 }),
    ...camp(2000, 970),
    ...trigramRing(BOSS_POSITION.x, BOSS_POSITION.y, 420, '#b98a78'),
    ...pathArrows.map(([x, y, angle]) => picture(pathArrow, { x, y, angle })),
    picture(scaled(1.3, templeGate(temple)), { x: BOSS_POSITION.x, y: 206 }),
    ...yardWalls.flatMap((area, i) => wall(area, i + borderWalls.length)),
    ...borderWalls.flatMap(grassWall),
    ...obstacles.flatMap(([obstacle, area], i) => obstacle(area, i + borderWalls.length + yardWalls.length)),
    ...positionsAlong(190, MOUNTAIN_SIZE.width).map((x, i) =>
      plantAt(i % 4 === 3 ? greenBush : maples[i % 3]!, x, 48 + (i % 2) * 12),
    ),
    ...bushRow(MOUNTAIN_SIZE.width, MOUNTAIN_SIZE.height - 44),
    ...wallDecorations.map(([decoration, x]) => decorationAt(decoration, x, 196)),
    areaMarker('sx0', [130, 580, 220, 160]),
    positionMarker('player', 300, 700),
    ...enemyPositions.map(([x, y], i) => positionMarker(`enemy1_${i + 1}`, x, y)),
    positionMarker('boss', BOSS_POSITION.x, BOSS_POSITION.y),
  ],
});
