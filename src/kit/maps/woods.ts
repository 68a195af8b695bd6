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
const MAX_TREE_HEIGHT_PX = 180;

const rowPositions = (count: number) => Array.from({ length: count }, (_, i) => i * ROW_SPACING_PX);

/** Draws rows of trees, each in front of the one above it. */
function woodsTile(
  trees: readonly Art[],
  { width, height }: Size,
  rowYs: readonly number[],
  treeXs: (isOdd: boolean) => readonly number[],
): Art {
  const rows = rowYs.map((y, i) => {
    const row = i % ROWS_PER_TILE;
    return treeXs(row % 2 === 1).map((x, i) => at(x, y, trees[(row + (i % TREES_PER_ROW)) % trees.length]!));
  });
  return art(width, height, compose(...rows.flat()).svg);
}

/** Dense woods at the left and right of a map that ends with walls or a horizon at the top and bottom. */
export function woodsBeside(map: Size, trees: readonly Art[]): PartSource[] {
  const { side } = MAP_MARGINS;
  /** No treetop is cut off on the side that faces the map. */
  const stripTreeXs = (isOdd: boolean) => (isOdd ? [-44, 44] : [-88, 0, 88]).map((x) => side / 2 + x);
  const rowYs = rowPositions(ROWS_PER_TILE + Math.ceil(MAX_TREE_HEIGHT_PX / ROW_SPACING_PX) + 1);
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
  const { above, below, side } = MAP_MARGINS;
  const rowTreeXs = (isOdd: boolean) =>
    Array.from({ length: TREES_PER_ROW + 3 }, (_, i) => (i - (isOdd ? 1.5 : 1)) * TREE_SPACING_PX);
  const woodsAbove = woodsTile(
    trees,
    { width: TREES_PER_ROW * TREE_SPACING_PX, height: above },
    rowPositions(Math.floor(above / ROW_SPACING_PX) + 1)
      .map((y) => above - 12 - y)
      .reverse(),
    rowTreeXs,
  );
  const woodsBelow = woodsTile(
    trees,
    { width: TREES_PER_ROW * TREE_SPACING_PX, height: below },
    rowPositions(3).map((y) => y + MAX_TREE_HEIGHT_PX),
    rowTreeXs,
  );
  const fullWidth = { x: -side, width: map.width + 2 * side, tiled: true } as const;
  return [
    picture(woodsAbove, { ...fullWidth, y: -above }),
    ...woodsBeside(map, trees),
    picture(woodsBelow, { ...fullWidth, y: map.height }),
  ];
}
