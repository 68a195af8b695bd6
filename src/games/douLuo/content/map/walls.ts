/*
 * Computes the map's walls from the plan's rows, columns and distances and turns them into parts
 * of the group 'walls'. Areas are plain [x, y, width, height] lists, so other layers can reuse the
 * exported ones. Pictures are made only at the end, in grey for ordinary walls and violet for the
 * lair, followed by the village's obstacles.
 */
import type { Art, Color, PartSource } from '#kit';
import {
  at,
  barrel,
  compose,
  crate,
  cube,
  heldItemPicture,
  hut,
  marketStall,
  nineSlice,
  picture,
  rock,
  scaled,
  tent,
  torch,
} from '#kit';
import { valley as p } from '../palette.ts';
import type { Area } from './plan.ts';
import { COLUMN_X, GATE_WIDTH, LAIR_ROW, MAP_SIZE, ROW_Y, WALL_DISTANCE, WALL_THICKNESS } from './plan.ts';

/** A bright top with a dark front below it. */
const wallArt = (color: Color): Art =>
  nineSlice(96, 96, cube(color).svg, { left: 18, top: 22, right: 18, bottom: 42 });
/**
 * The borders of the nine slices keep their size, and only the middle, 60 by 32 of the 96 by 96
 * picture, stretches with the wall.
 */
const stoneWallArt = wallArt('#93a2c6');
const lairWallArt = wallArt('#6d5f9c');

/**
 * The anchor at 0, 0 makes x and y the upper left corner, as areas are measured.
 */
const wallPart = (art: Art, [x, y, width, height]: Area): PartSource =>
  picture(art, { group: 'walls', x, y, width, height, anchor: [0, 0] });

/** A horizontal wall in two parts, with a gate between them. */
const wallWithGate = (
  x: number,
  y: number,
  width: number,
  gateOffset = (width - GATE_WIDTH) / 2,
  gateWidth = GATE_WIDTH,
): Area[] => [
  [x, y, gateOffset, WALL_THICKNESS],
  [x + gateOffset + gateWidth, y, width - gateOffset - gateWidth, WALL_THICKNESS],
];
/**
 * Reuses the horizontal wall with x and y swapped, then swaps them back. A gate of 200 in a wall
 * at x 500 from y 100 with height 800 leaves pieces at y 100 and 600, both 300 long.
 */
const verticalWallWithGate = (x: number, y: number, height: number): Area[] =>
  wallWithGate(y, x, height).map(([from, at, length]) => [at, from, WALL_THICKNESS, length]);

/**
 * Places each wall so that its lower edge ends exactly WALL_DISTANCE above the row.
 */
export const [ROW_WALL_1_Y, ROW_WALL_2_Y] = [
  ROW_Y[1] - WALL_DISTANCE - WALL_THICKNESS,
  ROW_Y[2] - WALL_DISTANCE - WALL_THICKNESS,
];
const wallXBefore = (column: number): number => COLUMN_X[column]! - WALL_DISTANCE - WALL_THICKNESS;
/** The y position and height of the spaces between the horizontal walls. */
const wallSections = [
  [WALL_THICKNESS, ROW_WALL_1_Y - WALL_THICKNESS],
  [ROW_WALL_1_Y + WALL_THICKNESS, ROW_WALL_2_Y - ROW_WALL_1_Y - WALL_THICKNESS],
  [ROW_WALL_2_Y + WALL_THICKNESS, MAP_SIZE.height - 2 * WALL_THICKNESS - ROW_WALL_2_Y],
] as const;

/**
 * The side walls start below the top wall and end above the bottom one, so the corners are not
 * covered twice.
 */
export const borderWalls: readonly Area[] = [
  [0, 0, MAP_SIZE.width, WALL_THICKNESS],
  [0, MAP_SIZE.height - WALL_THICKNESS, MAP_SIZE.width, WALL_THICKNESS],
  [0, WALL_THICKNESS, WALL_THICKNESS, MAP_SIZE.height - 2 * WALL_THICKNESS],
  [MAP_SIZE.width - WALL_THICKNESS, WALL_THICKNESS, WALL_THICKNESS, MAP_SIZE.height - 2 * WALL_THICKNESS],
];
/**
 * The first column has its own gate, 250 from the wall's start and 320 wide; the other two take
 * the centred default.
 */
export const horizontalWalls: readonly Area[] = [ROW_WALL_1_Y, ROW_WALL_2_Y].flatMap((y) => [
  ...wallWithGate(WALL_THICKNESS, y, wallXBefore(1) - WALL_THICKNESS, 250, 320),
  ...wallWithGate(wallXBefore(1), y, wallXBefore(2) - wallXBefore(1)),
  ...wallWithGate(wallXBefore(2), y, wallXBefore(3) - wallXBefore(2)),
]);
export const verticalWalls: readonly Area[] = [1, 2].flatMap((column) =>
  wallSections.flatMap(([y, height]) => verticalWallWithGate(wallXBefore(column), y, height)),
);
/**
 * Starts at the right edge of the lair's wall and reaches to the inner edge of the right border.
 */
const [lairX, lairWidth] = [
  COLUMN_X[3] - WALL_DISTANCE,
  MAP_SIZE.width - WALL_THICKNESS - COLUMN_X[3] + WALL_DISTANCE,
];
/**
 * They fill the space above and below the lair's row, keeping WALL_DISTANCE from it, and also
 * count as lair walls below.
 */
export const lavaLakes: readonly Area[] = [
  [lairX, WALL_THICKNESS, lairWidth, LAIR_ROW.y - WALL_DISTANCE - WALL_THICKNESS],
  [
    lairX,
    LAIR_ROW.y + LAIR_ROW.height + WALL_DISTANCE,
    lairWidth,
    MAP_SIZE.height - WALL_THICKNESS - LAIR_ROW.y - LAIR_ROW.height - WALL_DISTANCE,
  ],
];
/**
 * Only the middle stretch has a gate. It includes the thickness of both row walls, so the three
 * stretches join without a gap.
 */
const lairWalls: readonly Area[] = [
  [wallXBefore(3), WALL_THICKNESS, WALL_THICKNESS, ROW_WALL_1_Y - WALL_THICKNESS],
  ...verticalWallWithGate(wallXBefore(3), ROW_WALL_1_Y, ROW_WALL_2_Y + WALL_THICKNESS - ROW_WALL_1_Y),
  [
    wallXBefore(3),
    ROW_WALL_2_Y + WALL_THICKNESS,
    WALL_THICKNESS,
    MAP_SIZE.height - 2 * WALL_THICKNESS - ROW_WALL_2_Y,
  ],
  ...lavaLakes,
];

export const SHOP_POSITION = { x: 800, y: 1110 } as const;
/**
 * They stand at -66, -22 and 22 in the stall's own coordinates; the later scaling by 1.2 widens
 * the steps from 44 to 52.8.
 */
const weaponsOnCounter = (['axe', 'sword', 'spear'] as const).map((name, i) =>
  at(-66 + i * 44, -104, heldItemPicture(name, 46)),
);
const obstacle = (art: Art, x: number, y: number): PartSource => picture(art, { group: 'walls', x, y });
const villageObstacles: readonly PartSource[] = [
  obstacle(scaled(1.2, compose(marketStall(p), ...weaponsOnCounter)), SHOP_POSITION.x, SHOP_POSITION.y),
  obstacle(hut(p), 230, 1420),
  obstacle(tent(p), 880, 1610),
  obstacle(crate(p), 660, 1570),
  obstacle(barrel(p), 950, 1110),
  obstacle(torch(p), 345, 1425),
  obstacle(torch(p), 740, 1600),
  obstacle(rock(p, 3), 230, 1610),
];

export const walls: readonly PartSource[] = [
  ...[...borderWalls, ...horizontalWalls, ...verticalWalls].map((area) => wallPart(stoneWallArt, area)),
  ...lairWalls.map((area) => wallPart(lairWallArt, area)),
  ...villageObstacles,
];
