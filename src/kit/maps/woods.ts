import { MAP_MARGINS } from '#shell/map/mapMargins';
import type { Art } from '../art/index.ts';
import { art, at, compose } from '../art/index.ts';
import type { PartSource } from '../describe.ts';
import { picture } from '../describe.ts';

// What lies beyond a map, where `scrollMapTo` shows its fringe.

interface Size {
  readonly width: number;
  readonly height: number;
}

/** Whole tiles, so that a ground looks the same with and without its fringe. */
const BEYOND = 640;

/** A ground that goes on beyond its map: `picture(groundTile(p, 'grass'), tiledBeyond(MAP))`. */
export const tiledBeyond = ({ width, height }: Size) =>
  ({
    x: -BEYOND,
    y: -BEYOND,
    width: width + 2 * BEYOND,
    height: height + 2 * BEYOND,
    tiled: true,
  }) as const;

/** Between trees that stand side by side, and between their rows, px. */
const [APART, ROW] = [100, 62];
/** So many trees to a row and rows to a piece, until they begin again. */
const [TREES, ROWS] = [3, 4];
/** So high are the tallest trees. */
const TALL = 180;

const rowsOf = (count: number) => Array.from({ length: count }, (_, i) => i * ROW);

/** Each row stands before the one above it. */
function piece(
  trees: readonly Art[],
  { width, height }: Size,
  feet: readonly number[],
  places: (isOdd: boolean) => readonly number[],
): Art {
  const rows = feet.map((y, i) => {
    const row = i % ROWS;
    return places(row % 2 === 1).map((x, i) => at(x, y, trees[(row + (i % TREES)) % trees.length]!));
  });
  return art(width, height, compose(...rows.flat()).svg);
}

/** Dense woods at both sides of a map that ends with walls or a horizon above and below. */
export function woodsBeside(map: Size, trees: readonly Art[]): PartSource[] {
  const { side } = MAP_MARGINS;
  /** All crowns are whole towards the map. */
  const inStrip = (isOdd: boolean) => (isOdd ? [-44, 44] : [-88, 0, 88]).map((x) => side / 2 + x);
  const feet = rowsOf(ROWS + Math.ceil(TALL / ROW) + 1);
  const strip = piece(trees, { width: side, height: ROWS * ROW }, feet, inStrip);
  return sideStrips(map, strip);
}

/** A strip as wide as the fringe that goes on along both sides of a map. */
export function sideStrips({ width, height }: Size, strip: Art): PartSource[] {
  const { above, below, side } = MAP_MARGINS;
  const down = { y: -above, height: height + above + below, tiled: true } as const;
  return [picture(strip, { ...down, x: -side }), picture(strip, { ...down, x: width })];
}

/** Dense woods around a map: they are drawn of three pieces. */
export function woodsAround(map: Size, trees: readonly Art[]): PartSource[] {
  const { above, below, side } = MAP_MARGINS;
  const inLine = (isOdd: boolean) =>
    Array.from({ length: TREES + 3 }, (_, i) => (i - (isOdd ? 1.5 : 1)) * APART);
  const far = piece(
    trees,
    { width: TREES * APART, height: above },
    rowsOf(Math.floor(above / ROW) + 1)
      .map((y) => above - 12 - y)
      .reverse(),
    inLine,
  );
  const near = piece(
    trees,
    { width: TREES * APART, height: below },
    rowsOf(3).map((y) => y + TALL),
    inLine,
  );
  const across = { x: -side, width: map.width + 2 * side, tiled: true } as const;
  return [
    picture(far, { ...across, y: -above }),
    ...woodsBeside(map, trees),
    picture(near, { ...across, y: map.height }),
  ];
}
