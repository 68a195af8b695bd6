// The map has four columns. The village is in the first one, the dragon lair fills the last one, and the other regions
// are between and around them. The village can't be moved, because the player has to start at (480, 1000).

export type Area = readonly [x: number, y: number, width: number, height: number];

export const MAP_SIZE = { width: 4270, height: 2620 } as const;
export const WALL_THICKNESS = 70;
/** Distance between a region and the next wall. */
export const WALL_DISTANCE = 40;
export const REGION_SIZE = { width: 900, height: 700 } as const;
/** Vertical position of the dragon lair, which is higher than the other regions and does not fit into the rows. */
export const LAIR_ROW = { y: 660, height: 1300 } as const;
export const COLUMN_X = [110, 1160, 2210, 3260] as const;
export const ROW_Y = [110, 960, 1810] as const;
export const GATE_WIDTH = 260;

export const regionArea = (column: 0 | 1 | 2, row: 0 | 1 | 2): Area => [
  COLUMN_X[column],
  ROW_Y[row],
  REGION_SIZE.width,
  REGION_SIZE.height,
];
