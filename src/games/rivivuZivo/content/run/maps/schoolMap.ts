/*
 * Builds a playable map from a text layout in which each character is a cell. The layout is padded
 * with empty cells first, and walls, furniture, boxes and points are then all found by searching
 * the padded rows for their characters. Floor areas and floor items have numeric positions without
 * the padding, so they are shifted before they become pixels. Furniture, boxes and real walls all
 * end up in one list of blocked rectangles, which is separate from the pictures.
 */
import type { Block, ComponentSource, PartSource } from '#kit';
import {
  component,
  groundTile,
  mergeCellsIntoBlocks,
  palettes,
  picture,
  place,
  shape,
  tiledBeyondMap,
} from '#kit';
import { BOX_BASE, boxes } from '../boxes.ts';
import { exitMark } from '../exitMark.ts';
import { partsOfFloorArea } from './floorAreas.ts';
import { scatteredLitter } from './litter.ts';
import type { Furniture, SchoolPlan } from './SchoolPlan.ts';
import { CELL_SIZE, toPixels } from './SchoolPlan.ts';
import { wallDecorationParts } from './wallDecorationParts.ts';
import { wallsOf } from './walls.ts';

/** Finds all cells with a letter, row by row. */
const cellsWith = (rows: readonly string[], letter: string) =>
  rows.flatMap((row, y) => [...row].flatMap((cell, x) => (cell === letter ? [{ x, y }] : [])));

const centerOf = ({ x, y }: { readonly x: number; readonly y: number }) => ({
  x: (x + 0.5) * CELL_SIZE,
  y: (y + 0.5) * CELL_SIZE,
});

const lawn = groundTile(palettes.school, 'grass');
/** Number of visible cells outside the walls. They keep the HUD from covering a player in a corner. */
const MARGIN_CELLS = 2;

/**
 * The first trim removes the line breaks around the layout, the second the indentation of each
 * row. Spaces at the ends of a row are lost too, so an empty cell there would shift or shorten the
 * row. All rows should be as long as the first, which sets the map's width.
 */
function rowsWithMargin(plan: SchoolPlan): string[] {
  const sideMargin = ' '.repeat(MARGIN_CELLS);
  const rows = plan.layout
    .trim()
    .split('\n')
    .map((row) => sideMargin + row.trim() + sideMargin);
  const emptyRows = Array.from({ length: MARGIN_CELLS }, () => ' '.repeat(rows[0]!.length));
  return [...emptyRows, ...rows, ...emptyRows];
}

/**
 * Works in cells, so it must run before `toPixels`. Fractions are fine: x 4.5 becomes 6.5.
 */
const shiftedByMargin = ({ x, y, width, height }: Block): Block => ({
  x: x + MARGIN_CELLS,
  y: y + MARGIN_CELLS,
  width,
  height,
});

/** Distance between furniture and the lower edge of its cell, in px. */
const FURNITURE_INSET = 8;

/** Pictures of all pieces with a letter, each with its row `y` and its light on the floor. */
const furniturePieces = (rows: readonly string[], letter: string, { art, cells, floorLight }: Furniture) =>
  cellsWith(rows, letter)
    .filter((_, i) => i % cells === 0)
    .map(({ x, y }) => {
      // A piece is centred over its cells: one with `cells` 2 that starts in column 5 stands at 6
      // * CELL_SIZE. Since the filter counts letters over the whole map, one letter too many in a
      // row shifts the start of all later pieces with `cells` above 1.
      const basePosition = { x: (x + cells / 2) * CELL_SIZE, y: (y + 1) * CELL_SIZE - FURNITURE_INSET };
      return {
        y,
        part: picture(art, basePosition),
        light: floorLight ? [picture(floorLight, basePosition)] : [],
      };
    });

/** Areas blocked by furniture. There is no gap between two pieces side by side, or between a piece and a wall. */
const furnitureWalls = (
  rows: readonly string[],
  letter: string,
  { blockedDepth = CELL_SIZE - 14 }: Furniture,
) =>
  mergeCellsIntoBlocks(rows, (x, y) => rows[y]?.[x] === letter).map(({ x, y, width, height }) => {
    // Looks at each row that the block covers, and one wall or capital letter is enough. New
    // furniture therefore needs a capital letter to close the gap to its neighbours.
    const isBlockedColumn = (column: number) =>
      rows.slice(y, y + height).some((row) => /[#A-Z]/.test(row[column] ?? ''));
    const isWallRow = (row: number) => rows[row]?.slice(x, x + width).includes('#');
    const baseY = (y + height) * CELL_SIZE - FURNITURE_INSET;
    // Only the row at the back is limited by `blockedDepth`. With the default and a single row,
    // `backY` is 8 px of inset less 14 px, so 6 px below the cell's upper edge.
    const backY = baseY - (height - 1) * CELL_SIZE - blockedDepth;
    const leftX = x * CELL_SIZE + (isBlockedColumn(x - 1) ? 0 : 2);
    const rightX = (x + width) * CELL_SIZE - (isBlockedColumn(x + width) ? 0 : 2);
    // Extends the area up to the wall behind, where a narrow gap would otherwise remain.
    // `Math.min` keeps `backY` if it is already higher.
    const topY = isWallRow(y - 1) ? Math.min(backY, y * CELL_SIZE) : backY;
    // In front of a wall the area fills the inset and ends at the cell's edge. Elsewhere it ends 2
    // px below the base, which leaves 6 px of the cell free.
    const bottomY = baseY + (isWallRow(y + height) ? FURNITURE_INSET : 2);
    return { x: leftX, y: topY, width: rightX - leftX, height: bottomY - topY };
  });

/**
 * Builds a map from its plan. The rules of the game find parts by their names: "wall…", "mbx…" (boxes), "Em…"
 * (enemies), "Npc…" (bystanders), "StarPoint" (the start) and "HomePoint" (the exit).
 */
export function schoolMap(id: number, plan: SchoolPlan): ComponentSource {
  const rows = rowsWithMargin(plan);
  const cellAt = (x: number, y: number) => rows[y]?.[x] ?? '';
  // The size includes the margin: a layout of 38 by 23 cells gives a map of 42 by 27 cells.
  const [width, height] = [(rows[0]?.length ?? 0) * CELL_SIZE, rows.length * CELL_SIZE];
  const isWall = (x: number, y: number) => cellAt(x, y) === '#';
  const furnitureKinds = Object.entries(plan.furniture);
  const furniture = furnitureKinds.flatMap(([letter, kind]) => furniturePieces(rows, letter, kind));
  // Furniture in front covers furniture behind it.
  furniture.sort((a, b) => a.y - b.y);

  // `look` is the index of the letter, so the order of `plan.boxLooks` decides what "b", "c" and
  // "d" look like.
  const boxPositions = (['b', 'c', 'd'] as const).flatMap((letter, look) =>
    cellsWith(rows, letter).map((cell) => ({ ...centerOf(cell), look: plan.boxLooks[look]! })),
  );
  // The blocked area of a box ends 24 px below the centre of its cell, which is also where the
  // base of its picture is placed.
  const walls = [
    ...mergeCellsIntoBlocks(rows, isWall).map(toPixels),
    ...furnitureKinds.flatMap(([letter, kind]) => furnitureWalls(rows, letter, kind)),
    ...boxPositions.map(({ x, y }) => ({ x: x - 36, y: y - 20, width: 72, height: 44 })),
  ];
  const [exitArea] = mergeCellsIntoBlocks(rows, (x, y) => cellAt(x, y) === 'h').map(toPixels);
  const [start] = cellsWith(rows, 's').map(centerOf);
  // Further exits or starts are ignored, but a layout without one of them stops here with an
  // error.
  if (!exitArea || !start) throw new Error(`${plan.name} needs a start and a way out`);

  // Numbers start at 0 for each letter and follow the layout row by row, so a new letter renumbers
  // those after it.
  const namedPoints = (letter: string, name: string): PartSource[] =>
    cellsWith(rows, letter).map((cell, i) => shape('none', { name: `${name}${i}`, ...centerOf(cell) }));

  // The order of the parts is the order of the layers: floor, litter, light, walls, floor items,
  // furniture, boxes. Furniture is sorted by row only within its own layer.
  return component(`Map${id}`, width, height, {
    id: plan.id,
    withoutFields: true,
    parts: [
      picture(plan.outsideTile ?? lawn, tiledBeyondMap({ width, height })),
      picture(typeof plan.floor === 'string' ? groundTile(plan.palette, plan.floor) : plan.floor, {
        x: MARGIN_CELLS * CELL_SIZE,
        y: MARGIN_CELLS * CELL_SIZE,
        width: width - 2 * MARGIN_CELLS * CELL_SIZE,
        height: height - 2 * MARGIN_CELLS * CELL_SIZE,
        tiled: true,
      }),
      ...(plan.floorAreas ?? []).flatMap(({ kind, ...area }) =>
        partsOfFloorArea(kind, toPixels(shiftedByMargin(area))),
      ),
      ...scatteredLitter(plan.litter ?? [], cellsWith(rows, '.')),
      ...furniture.flatMap(({ light }) => light),
      ...exitMark(exitArea),
      ...wallsOf(plan, rows),
      ...wallDecorationParts(plan, rows),
      ...(plan.floorItems ?? []).map(({ art, x, y }) =>
        picture(art, { x: (x + MARGIN_CELLS) * CELL_SIZE, y: (y + MARGIN_CELLS) * CELL_SIZE }),
      ),
      ...furniture.map(({ part }) => part),
      ...walls.map((wall, i) => shape('none', { name: `wall${i}`, ...wall })),
      ...boxPositions.map(({ x, y, look }, i) =>
        place(boxes[look], { name: `mbx${i}`, x: x - BOX_BASE.x, y: y + 24 - BOX_BASE.y }),
      ),
      ...namedPoints('e', 'Em'),
      ...namedPoints('n', 'Npc'),
      shape('none', { name: 'StarPoint', ...start }),
      shape('none', { name: 'HomePoint', ...exitArea }),
    ],
  });
}
