import type { Art, Color, PartSource } from '#kit';
import {
  artAt,
  box,
  darker,
  hangingCoverDepth,
  line,
  mirrored,
  OUTLINE,
  path,
  picture,
  platformLooks,
  shape,
} from '#kit';
import type { Environment } from '../environments.ts';
import { groundHeightsOf } from './blocks.ts';
import { firePitParts, firePitsOf } from './firePits.ts';
import type { Cell } from './Plan.ts';
import { bottomYOf, CELL_PX, SCREEN_HEIGHT } from './Plan.ts';

const LINE_WIDTH = 4.5;
const SEAM_WIDTH = 8;

/** The rounded end of the stones on top of a wall. */
function copingStone(color: Color): Art {
  const outline = 'M24 2.25 H-2 Q-6 2.25 -6 7 V25 Q-6 30 -2 30 H24';
  const lowerShade = box(-5, 23, 29, 6, 2, darker(color, 0.16));
  return artAt(-9, 0, 33, 33, path(`${outline}z`, color) + lowerShade + line(outline, OUTLINE, LINE_WIDTH));
}

/** The left end of the snow or stones that cover the ground. */
function groundEdge({ palette, groundMaterial }: Environment): Art {
  const { coverColor, coverEdge } = platformLooks[groundMaterial](palette);
  if (coverEdge === 'straight') return copingStone(coverColor);
  const outline = 'M24 2.25 H5 Q-5 2.25 -5 12 V18 Q-5 25 2.5 25';
  return artAt(
    -8,
    0,
    32,
    28,
    path(`${outline} H4.5 L8 18 H24z`, coverColor) + line(outline, OUTLINE, LINE_WIDTH),
  );
}

/** Returns the length of the even ground that ends before a column. */
function groundLengthBefore(column: number, heights: readonly number[]): number {
  let start = column - 1;
  while (heights[start - 1] === heights[start]) start--;
  return (column - start) * CELL_PX;
}

/** A dark line between two walls with different heights, because their stone patterns don't match. */
function wallSeam(x: number, y: number, { palette, groundMaterial }: Environment): PartSource[] {
  const { bodyColor, undergroundPattern } = platformLooks[groundMaterial](palette);
  if (undergroundPattern !== 'joints') return [];
  const area = { x: x - SEAM_WIDTH / 2, y, width: SEAM_WIDTH, height: SCREEN_HEIGHT - y };
  return [shape('rect', { ...area, color: darker(bodyColor, 0.3) })];
}

/**
 * Draws an edge wherever the height of the ground changes. Next to a post, the rounded end of the snow or stones is
 * left out. Fires in the snow have a pit of stones instead.
 */
export function edgesOf(cells: readonly Cell[], columns: number, environment: Environment): PartSource[] {
  const heights = groundHeightsOf(cells, columns);
  const posts = new Set(cells.filter(({ letter }) => letter === 'r').map(({ column }) => column));
  const leftEdge = groundEdge(environment);
  const rightEdge = mirrored(leftEdge);
  const { coverEdge } = platformLooks[environment.groundMaterial](environment.palette);
  const hasHangingCover = coverEdge === 'hanging';
  const firePits = hasHangingCover ? firePitsOf(cells, heights) : [];
  const pitEdges = new Set(firePits.flatMap(({ startColumn, endColumn }) => [startColumn, endColumn]));
  const edges = heights.flatMap((height, column) => {
    const previousHeight = heights[column - 1] ?? height;
    if (previousHeight === height || pitEdges.has(column)) return [];
    const [top, bottom] = [
      bottomYOf(Math.max(height, previousHeight)),
      bottomYOf(Math.min(height, previousHeight)),
    ];
    const isRising = height > previousHeight;
    const x = column * CELL_PX;
    // Beside a wall, the snow of the lower ground hangs down. The outline of the wall also separates it from the soil.
    const lowerGroundLength = isRising ? groundLengthBefore(column, heights) : 0;
    const outlineDepth = hasHangingCover ? hangingCoverDepth(lowerGroundLength) : LINE_WIDTH;
    const edge = shape('rect', {
      x: isRising ? x : x - LINE_WIDTH,
      y: top,
      width: LINE_WIDTH,
      height: bottom - top + outlineDepth,
      color: OUTLINE,
    });
    const hasPost = posts.has(isRising ? column - 1 : column);
    return [
      ...wallSeam(x, bottom + LINE_WIDTH, environment),
      edge,
      ...(hasPost ? [] : [picture(isRising ? leftEdge : rightEdge, { x, y: top })]),
    ];
  });
  return [...edges, ...firePits.flatMap((pit) => firePitParts(pit, environment))];
}
