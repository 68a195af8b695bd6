import type { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box, disc, moved, oval, path, scaledSvg, times, withOpacity } from '../shapes.ts';
import type { Point } from '../smooth.ts';
import { evenlySpreadPoints } from './evenlySpreadPoints.ts';

/** Size of the repeated tile: large enough that nobody notices the repetition. */
export const MEADOW_TILE_PX = 640;
const MEADOW_SQUARE_PX = 80;
const LONG_GRASS_SIZES_PX: readonly number[] = [170, 130, 90];
const FLOWER_COLORS: readonly Color[] = ['#ffffff', '#ffe27a', '#ffb3c4'];

/** Draws a checkerboard of two shades with patches of longer grass, and small groups of tufts and flowers. */
export function grass({ ground }: Palette, chance: Chance): string {
  const background = box(0, 0, MEADOW_TILE_PX, MEADOW_TILE_PX, 0, ground);
  const lightSquares = path(lightSquaresPath(), lighter(ground, 0.09));
  // Each patch, tuft or group of flowers gets its own point, so that they keep their distance from each other.
  const centers = evenlySpreadPoints(chance, 19).map(toTilePosition);
  const longGrass = LONG_GRASS_SIZES_PX.map((size, i) => drawLongGrass(chance, centers[i]!, size, ground));
  const tufts = centers.slice(3, 15).map((center, i) => drawTufts(chance, center, i, ground));
  const flowers = centers.slice(15).map((center, i) => drawFlowers(chance, center, i));
  return [background, lightSquares, ...longGrass, ...tufts, ...flowers].join('');
}

const toTilePosition = ([x, y]: Point): Point => [
  Math.round(x * MEADOW_TILE_PX),
  Math.round(y * MEADOW_TILE_PX),
];

/** Returns the path of every other square of a checkerboard. */
function lightSquaresPath(): string {
  const squaresPerSide = MEADOW_TILE_PX / MEADOW_SQUARE_PX;
  return times(squaresPerSide ** 2, (i) => {
    const column = i % squaresPerSide;
    const row = Math.floor(i / squaresPerSide);
    const isDark = (column + row) % 2 === 0;
    if (isDark) return '';
    const size = MEADOW_SQUARE_PX;
    return `M${column * size} ${row * size}h${size}v${size}h-${size}z`;
  });
}

/** Draws a patch of longer grass: three flat ovals side by side. */
function drawLongGrass(chance: Chance, center: Point, size: number, groundColor: Color): string {
  const ovals = [-1, 0, 1].map((side) => {
    const x = side * size * chance.between(0.35, 0.55);
    const y = size * chance.between(-0.14, 0.14);
    const rx = size * chance.between(0.5, 0.7);
    return oval(Math.round(x), Math.round(y), Math.round(rx), size * 0.3, darker(groundColor, 0.1));
  });
  const patch = withOpacity(0.2, ovals.join(''));
  // A smaller copy on top makes the edge look soft.
  const softPatch = patch + scaledSvg(0.8, patch);
  return withWrappedCopies(softPatch, { center, radius: 260 });
}

/** Draws a group of five or two small tufts. */
function drawTufts(chance: Chance, center: Point, groupIndex: number, groundColor: Color): string {
  const count = groupIndex % 3 === 0 ? 5 : 2;
  return times(count, () => {
    const position = pointNear(chance, { center, maxDistance: 46 });
    const blades = path('M-7 0 l3 -9 l3 7 l3 -11 l4 13z', darker(groundColor, 0.14));
    const tuft = scaledSvg(chance.between(0.8, 1.5), blades);
    return withWrappedCopies(tuft, { center: position, radius: 20 });
  });
}

/** Draws a group of four or two flowers in one colour. */
function drawFlowers(chance: Chance, center: Point, groupIndex: number): string {
  const color = FLOWER_COLORS[groupIndex % FLOWER_COLORS.length]!;
  const count = groupIndex % 2 === 0 ? 4 : 2;
  return times(count, () => {
    const petals = disc(0, 0, chance.between(3.4, 5), color);
    const middle = disc(0, 0, 1.6, darker(color, 0.25));
    const position = pointNear(chance, { center, maxDistance: 34 });
    return withWrappedCopies(petals + middle, { center: position, radius: 6 });
  });
}

/** Returns a random point around another one, closer above and below than on the sides. */
function pointNear(chance: Chance, { center, maxDistance }: { center: Point; maxDistance: number }): Point {
  const x = center[0] + chance.between(-maxDistance, maxDistance);
  const y = center[1] + chance.between(-maxDistance, maxDistance) * 0.6;
  return [Math.round(x), Math.round(y)];
}

/**
 * Repeats a drawing at the opposite edge if it reaches over an edge of the tile, so that tiles join without a seam. For
 * example, a drawing at x = 630 with a radius of 20 also appears at x = -10.
 */
function withWrappedCopies(svg: string, { center, radius }: { center: Point; radius: number }): string {
  const [x, y] = center;
  let copies = '';
  for (const copyX of [x - MEADOW_TILE_PX, x, x + MEADOW_TILE_PX]) {
    for (const copyY of [y - MEADOW_TILE_PX, y, y + MEADOW_TILE_PX]) {
      const isVisible = isNearTile(copyX, radius) && isNearTile(copyY, radius);
      if (isVisible) copies += moved(copyX, copyY, svg);
    }
  }
  return copies;
}

const isNearTile = (position: number, distance: number): boolean =>
  position > -distance && position < MEADOW_TILE_PX + distance;
