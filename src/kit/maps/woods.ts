import { MAP_MARGINS } from '#shell/map/mapMargins';
import { clamp } from '../../engine/clamp.ts';
import { boundsOf } from '../art/boundsOf.ts';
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

/** Extends the ground beyond the edges of a map: `picture(groundTile(p, 'grass'), tiledBeyondMap(MAP))`. */
export const tiledBeyondMap = ({ width, height }: Size) =>
  ({
    x: -BEYOND_MAP_PX,
    y: -BEYOND_MAP_PX,
    width: width + 2 * BEYOND_MAP_PX,
    height: height + 2 * BEYOND_MAP_PX,
    tiled: true,
  }) as const;

const ROW_SPACING_PX = 62;
const MAX_TREE_HEIGHT_PX = 180;
const TREES_PER_ROW = 3;
const ROWS_PER_TILE = 4;

/** A tile that repeats horizontally. It includes trees on and outside its edges whose tops reach into the tile. */
const REPEATING_TILE: TreeTile = {
  width: 300,
  repeats: true,
  evenRowXs: [-100, 0, 100, 200, 300, 400],
  oddRowXs: [-150, -50, 50, 150, 250, 350],
};

const SIDE_STRIP_MIDDLE_X = MAP_MARGINS.side / 2;
/** A strip that repeats only vertically. */
const SIDE_STRIP_TILE: TreeTile = {
  width: MAP_MARGINS.side,
  repeats: false,
  evenRowXs: [SIDE_STRIP_MIDDLE_X - 88, SIDE_STRIP_MIDDLE_X, SIDE_STRIP_MIDDLE_X + 88],
  oddRowXs: [SIDE_STRIP_MIDDLE_X - 44, SIDE_STRIP_MIDDLE_X + 44],
};

/** Dense woods at the left and right of a map that ends with walls or a horizon at the top and bottom. */
export function woodsBeside(map: Size, trees: readonly Art[]): PartSource[] {
  const height = ROWS_PER_TILE * ROW_SPACING_PX;
  // The strip repeats downwards, and the treetops of the next rows reach into it.
  const rowYs = rowPositions({ from: 0, until: 2 * height });
  const strip = woodsTile(trees, SIDE_STRIP_TILE, { height, rowYs });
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
  const firstRowY = lastRowY % ROW_SPACING_PX;
  const rowYs = rowPositions({ from: firstRowY, until: height });
  return woodsTile(trees, REPEATING_TILE, { height, rowYs });
}

/** The woods below a map. The trees stand so low that their tops fill the margin, but don't cover the map. */
function woodsBelow(trees: readonly Art[]): Art {
  const height = MAP_MARGINS.below;
  const rowYs = rowPositions({ from: MAX_TREE_HEIGHT_PX, until: height + MAX_TREE_HEIGHT_PX });
  return woodsTile(trees, REPEATING_TILE, { height, rowYs });
}

/** Returns the positions of rows, from top to bottom. */
function rowPositions({ from, until }: { readonly from: number; readonly until: number }): number[] {
  const rowYs: number[] = [];
  for (let y = from; y < until; y += ROW_SPACING_PX) rowYs.push(y);
  return rowYs;
}

/** The width of a tile, and the positions of its trees in each row. */
interface TreeTile {
  readonly width: number;
  /** Whether the tile repeats horizontally. Otherwise, wide trees are moved away from its sides, which would cut them off. */
  readonly repeats: boolean;
  /** Positions in every other row, starting with the first one. */
  readonly evenRowXs: readonly number[];
  /** Positions in the rows between them. */
  readonly oddRowXs: readonly number[];
}

interface TreeRows {
  readonly height: number;
  readonly rowYs: readonly number[];
}

/** Draws rows of trees, each in front of the one above it. */
function woodsTile(
  trees: readonly Art[],
  { width, repeats, evenRowXs, oddRowXs }: TreeTile,
  { height, rowYs }: TreeRows,
): Art {
  const placedTrees = rowYs.flatMap((y, row) => {
    const treeXs = row % 2 === 0 ? evenRowXs : oddRowXs;
    return treeXs.map((x, column) => {
      const tree = treeAt(trees, row, column);
      return at(repeats ? x : positionInside(width, x, tree), y, tree);
    });
  });
  return art(width, height, compose(...placedTrees).svg);
}

/** Returns the position closest to `x` at which a whole tree is between 0 and `width`. */
function positionInside(width: number, x: number, tree: Art): number {
  const bounds = boundsOf(tree.svg);
  return clamp(x, -bounds.x, width - bounds.x - bounds.width);
}

/** Takes the trees in turn. The order repeats with the tile, so that the edges of two tiles fit together. */
function treeAt(trees: readonly Art[], row: number, column: number): Art {
  const turn = (row % ROWS_PER_TILE) + (column % TREES_PER_ROW);
  return trees[turn % trees.length]!;
}
