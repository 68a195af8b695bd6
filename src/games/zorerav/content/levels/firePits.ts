import type { Art, Color, PartSource } from '#kit';
import {
  art,
  box,
  darker,
  OUTLINE_WIDTH,
  outlined,
  path,
  picture,
  platformLooks,
  undergroundTile,
} from '#kit';
import type { Environment } from '../environments.ts';
import type { Cell } from './Plan.ts';
import { bottomYOf, CELL_PX } from './Plan.ts';

const LINING_THICKNESS = 12;
/** More than the depth of hanging snow. */
const MELTED_SNOW_DEPTH = 64;

/** A hollow that is exactly as wide as the fires in it. */
interface FirePit {
  readonly startColumn: number;
  /** The column after the last one. */
  readonly endColumn: number;
  /** Height of the ground in the pit and beside it, in squares. */
  readonly floorHeight: number;
  readonly groundHeight: number;
}

/** Returns the fire pits of a level whose ground has these heights. */
export function firePitsOf(cells: readonly Cell[], heights: readonly number[]): FirePit[] {
  const fireColumns = new Set(
    cells
      .filter(({ letter, column, row }) => 'fF'.includes(letter) && row === heights[column])
      .map(({ column }) => column),
  );
  return [...fireColumns].flatMap((startColumn) => {
    const floorHeight = heights[startColumn]!;
    const groundHeight = heights[startColumn - 1] ?? 0;
    let endColumn = startColumn + 1;
    while (fireColumns.has(endColumn) && heights[endColumn] === floorHeight) endColumn++;
    const isHollow = groundHeight > floorHeight && groundHeight === heights[endColumn];
    return isHollow ? [{ startColumn, endColumn, floorHeight, groundHeight }] : [];
  });
}

/** Draws the stones around a fire. The snow that would hang from the floor has melted. */
export function firePitParts(
  { startColumn, endColumn, floorHeight, groundHeight }: FirePit,
  { palette, groundMaterial }: Environment,
): PartSource[] {
  const [x, top, floorY] = [startColumn * CELL_PX, bottomYOf(groundHeight), bottomYOf(floorHeight)];
  const width = (endColumn - startColumn) * CELL_PX;
  const { bodyColor } = platformLooks[groundMaterial](palette);
  return [
    picture(undergroundTile(palette, groundMaterial), {
      x,
      y: floorY,
      width,
      height: MELTED_SNOW_DEPTH,
      tiled: true,
    }),
    picture(stoneLining(width, floorY - top, darker(bodyColor, 0.2)), { x: x - LINING_THICKNESS, y: top }),
  ];
}

/** Draws the walls and the floor of a pit, and the dark back wall between them. */
function stoneLining(width: number, depth: number, color: Color): Art {
  const margin = OUTLINE_WIDTH / 2;
  const [outerWidth, outerHeight] = [width + 2 * LINING_THICKNESS, depth + LINING_THICKNESS];
  const innerEdge = `H${LINING_THICKNESS} V${depth} h${width} V${margin}`;
  const outerEdge = `H${outerWidth - margin} V${outerHeight - 8} q0 6 -6 6 H${margin + 6} q-6 0 -6 -6z`;
  return art(
    outerWidth,
    outerHeight,
    box(LINING_THICKNESS, 0, width, depth, 0, darker(color, 0.35)) +
      path(`M${margin} ${margin} ${innerEdge} ${outerEdge}`, color, outlined),
  );
}
