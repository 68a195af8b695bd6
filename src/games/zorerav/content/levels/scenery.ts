import type { Art, PartSource } from '#kit';
import { Chance, picture } from '#kit';
import { heightsOf } from './blocks.ts';
import type { Cell } from './Plan.ts';
import { CELL, footOf } from './Plan.ts';

/** Between two pieces of scenery, in squares. */
const SPACING = 9;

/** On heights, what is tall would stand behind the bar of the way. */
const UNDER_HUD = 70;

/** The upper edge of the screen is so near to a ledge. */
const LEDGE_ROOM = 120;

/** How many squares must be free beside something, by its letter. */
const ROOM: Readonly<Record<string, number>> = { P: 1, f: 1, F: 1, 1: 3, 2: 3, S: 3, E: 3, r: 3, B: 3 };

/** Trees and the like, wherever there is room. */
export function sceneryOf(cells: readonly Cell[], columns: number, scenery: readonly Art[]): PartSource[] {
  const chance = new Chance(columns);
  const heights = heightsOf(cells, columns);
  const hasRoom = (column: number, half: number) =>
    heights
      .slice(Math.max(column - half, 0), column + half + 1)
      .every((height) => height === heights[column]) &&
    cells.every(({ letter, column: at }) => !ROOM[letter] || Math.abs(at - column) >= ROOM[letter] + half);
  const places = Array.from({ length: Math.floor(columns / SPACING) }, (_, i) =>
    Math.round((i + chance.between(0.2, 0.8)) * SPACING),
  );
  let last: Art | undefined;
  return places.flatMap((column) => {
    const fitting = scenery.filter(
      (art) =>
        art !== last &&
        hasRoom(column, Math.ceil(art.width / 2 / CELL)) &&
        footOf(heights[column] ?? 0) - art.height > UNDER_HUD,
    );
    if (fitting.length === 0) return [];
    last = chance.pick(fitting);
    return picture(last, { x: (column + 0.5) * CELL, y: footOf(heights[column]!) + 4 });
  });
}

/** What grows on ledges in the air, where in the other game people wait. */
export function ledgeSceneryOf(
  cells: readonly Cell[],
  columns: number,
  scenery: readonly Art[],
): PartSource[] {
  const heights = heightsOf(cells, columns);
  const low = scenery.find(({ height }) => height < LEDGE_ROOM) ?? null;
  return cells
    .filter(({ letter, column, row }) => letter === 'p' && row > heights[column]!)
    .map(({ column, row }) => picture(low, { x: (column + 0.5) * CELL, y: footOf(row) + 4 }));
}
