// A grid of four columns: the village in the first one, places of monsters around it, and the lair in the last. The
// place of the village among the coordinates is fixed: everybody begins at (480, 1000).

export type Area = readonly [x: number, y: number, width: number, height: number];

export const MAP = { width: 4270, height: 2620 } as const;
export const THICK = 70;
/** From a place to the next wall. */
export const CLEAR = 40;
export const PLACE = { width: 900, height: 700 } as const;
/** The last place is narrower than the map is high. */
export const LAIR = { y: 660, height: 1300 } as const;
export const columns = [110, 1160, 2210, 3260] as const;
export const rows = [110, 960, 1810] as const;
export const GATE = 260;

export const cell = (column: 0 | 1 | 2, row: 0 | 1 | 2): Area => [
  columns[column],
  rows[row],
  PLACE.width,
  PLACE.height,
];
