import { MAP_MARGINS } from '#shell/map/mapMargins';
import type { Art } from '../art/index.ts';
import { art, at, compose } from '../art/index.ts';
import type { PartSource } from '../describe.ts';
import { picture } from '../describe.ts';

// The area beyond the edges of a map. `scrollMapTo` shows a part of it.

interface Size {
  readonly width: number;
  readonly height: number;
}

/** A multiple of all ground tile sizes. So the pattern of the ground doesn't shift when it is extended. */
const BEYOND_MAP_PX = 640;

/** Extends the ground beyond the edges of a map: `picture(groundTile(p, 'grass'), tiledBeyond(MAP))`. */
export const tiledBeyond = ({ width, height }: Size) =>
  ({
    x: -BEYOND_MAP_PX,
    y: -BEYOND_MAP_PX,
    width: width + 2 * BEYOND_MAP_PX,
    height: height + 2 * BEYOND_MAP_PX,
    tiled: true,
  }) as const;

const [TREE_SPACING_PX, ROW_SPACING_PX] = [100, 62];
/** After these numbers, the pattern of trees repeats. */
const [TREES_PER_ROW, ROWS_PER_TILE] = [3, 4];
const TILE_WIDTH_PX = TREES_PER_ROW * TREE_SPACING_PX;
const MAX_TREE_HEIGHT_PX = 180;

/** Dense woods at the left and right of a map that ends with walls or a horizon at the top and bottom. */
export function woodsBeside(map: Size, trees: readonly Art[]): PartSource[] {
  const { side } = MAP_MARGINS;
  const middleX = side / 2;
  /** All trees are in the middle of the strip, so that its sides cut off no treetop. */
  const stripTreeXs = (isOddRow: boolean) =>
    isOddRow ? [middleX - 44, middleX + 44] : [middleX - 88, middleX, middleX + 88];
  // The strip repeats downwards. Its rows are drawn twice, because the next treetops reach into it from below.
  const rowYs = rowPositions(0, 2 * ROWS_PER_TILE);
  const strip = woodsTile(trees, { width: side, height: ROWS_PER_TILE * ROW_SPACING_PX }, rowYs, stripTreeXs);
  return sideStrips(map, strip);
}

/** Repeats a strip along the left and right edges of a map. */
export function sideStrips({ width, height }: Size, strip: Art): PartSource[] {
  const { above, below, side } = MAP_MARGINS;
  const fullHeight = { y: -above, height: height + above + below, tiled: true } as const;
  return [picture(strip, { ...fullHeight, x: -side }), picture(strip, { ...fullHeight, x: width })];
}

/** Dense woods on all sides of a map. */
export function woodsAround(map: Size, trees: readonly Art[]): PartSource[] {
  const { above, side } = MAP_MARGINS;
  const fullWidth = { x: -side, width: map.width + 2 * side, tiled: true } as const;
  return [
    picture(woodsAbove(trees), { ...fullWidth, y: -above }),
    ...woodsBeside(map, trees),
    picture(woodsBelow(trees), { ...fullWidth, y: map.height }),
  ];
}

/** The woods above a map. The last row is just before the edge of the map, and the rows behind it fill the margin. */
function woodsAbove(trees: readonly Art[]): Art {
  const height = MAP_MARGINS.above;
  const lastRowY = height - 12;
  const rowsBehind = Math.floor(height / ROW_SPACING_PX);
  const firstRowY = lastRowY - rowsBehind * ROW_SPACING_PX;
  const rowYs = rowPositions(firstRowY, rowsBehind + 1);
  return woodsTile(trees, { width: TILE_WIDTH_PX, height }, rowYs, tileTreeXs);
}

/** The woods below a map. The trees stand so low that their tops fill the margin, but don't cover the map. */
function woodsBelow(trees: readonly Art[]): Art {
  const height = MAP_MARGINS.below;
  const rowYs = rowPositions(MAX_TREE_HEIGHT_PX, Math.ceil(height / ROW_SPACING_PX));
  return woodsTile(trees, { width: TILE_WIDTH_PX, height }, rowYs, tileTreeXs);
}

/** Returns the positions of rows, from top to bottom. */
const rowPositions = (firstY: number, count: number): number[] =>
  Array.from({ length: count }, (_, i) => firstY + i * ROW_SPACING_PX);

/**
 * Positions of the trees in a tile that repeats horizontally. Three more trees stand at or beyond its sides, because
 * their tops reach into the tile. Every other row is shifted by half the spacing.
 */
function tileTreeXs(isOddRow: boolean): number[] {
  const firstX = isOddRow ? -1.5 * TREE_SPACING_PX : -TREE_SPACING_PX;
  return Array.from({ length: TREES_PER_ROW + 3 }, (_, i) => firstX + i * TREE_SPACING_PX);
}

/** Draws rows of trees, each in front of the one above it. */
function woodsTile(
  trees: readonly Art[],
  { width, height }: Size,
  rowYs: readonly number[],
  treeXs: (isOddRow: boolean) => readonly number[],
): Art {
  const rows = rowYs.map((y, i) => {
    const row = i % ROWS_PER_TILE;
    const treeAt = (column: number) => trees[(row + (column % TREES_PER_ROW)) % trees.length]!;
    return treeXs(row % 2 === 1).map((x, column) => at(x, y, treeAt(column)));
  });
  return art(width, height, compose(...rows.flat()).svg);
}
