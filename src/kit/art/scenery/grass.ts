import type { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box, disc, moved, oval, path, scaledSvg, times, withOpacity } from '../shapes.ts';
import type { Point } from '../smooth.ts';
import { evenScatter } from './evenScatter.ts';

/** Size of the repeated tile: large enough that nobody notices the repetition. */
export const MEADOW_TILE_PX = 640;
const SQUARE_PX = 80;
const FLOWER_COLORS: readonly Color[] = ['#ffffff', '#ffe27a', '#ffb3c4'];

/** Draws a checkerboard of two shades with patches of longer grass, and small groups of tufts and flowers. */
export function grass({ ground }: Palette, chance: Chance): string {
  // Patches and groups share one scatter, so they keep their distance from each other.
  const [patchCount, tuftGroupCount, flowerGroupCount] = [3, 12, 4];
  const centers = evenScatter(chance, patchCount + tuftGroupCount + flowerGroupCount).map(
    ([x, y]): Point => [Math.round(MEADOW_TILE_PX * x), Math.round(MEADOW_TILE_PX * y)],
  );
  const patchCenters = centers.slice(0, patchCount);
  const tuftCenters = centers.slice(patchCount, -flowerGroupCount);
  const flowerCenters = centers.slice(-flowerGroupCount);

  const background = box(0, 0, MEADOW_TILE_PX, MEADOW_TILE_PX, 0, ground);
  const lightSquares = path(lightSquaresPath(), lighter(ground, 0.09));
  const longGrass = patchCenters.map((center, i) => {
    const size = 170 - i * 40;
    return withWrappedCopies(center, 260, drawLongGrass(chance, darker(ground, 0.1), size));
  });
  const tufts = tuftCenters.map((center, i) => {
    const isLargeGroup = i % 3 === 0;
    return drawTufts(chance, center, isLargeGroup ? 5 : 2, darker(ground, 0.14));
  });
  const flowers = flowerCenters.map((center, i) => {
    const isLargeGroup = i % 2 === 0;
    const color = FLOWER_COLORS[i % FLOWER_COLORS.length]!;
    return drawFlowers(chance, center, isLargeGroup ? 4 : 2, color);
  });
  return [background, lightSquares, ...longGrass, ...tufts, ...flowers].join('');
}

/** Returns the path of every other square of a checkerboard. */
function lightSquaresPath(): string {
  const squaresPerSide = MEADOW_TILE_PX / SQUARE_PX;
  return times(squaresPerSide, (row) => {
    const firstColumn = row % 2 ? 0 : 1;
    return times(squaresPerSide / 2, (i) => {
      const column = firstColumn + 2 * i;
      return `M${column * SQUARE_PX} ${row * SQUARE_PX}h${SQUARE_PX}v${SQUARE_PX}h-${SQUARE_PX}z`;
    });
  });
}

/** Draws a patch of flat ovals. A smaller copy on top makes its edge look soft. */
function drawLongGrass(chance: Chance, color: Color, size: number): string {
  const drawOval = (i: number) => {
    const side = i - 1; // -1, 0 and 1: left, middle and right
    const x = side * size * chance.between(0.35, 0.55);
    const y = size * chance.between(-0.14, 0.14);
    const rx = size * chance.between(0.5, 0.7);
    return oval(Math.round(x), Math.round(y), Math.round(rx), size * 0.3, color);
  };
  const patch = withOpacity(0.2, times(3, drawOval));
  return patch + scaledSvg(0.8, patch);
}

/** Draws a group of small tufts. */
function drawTufts(chance: Chance, center: Point, count: number, color: Color): string {
  return times(count, () => {
    const position = pointNear(chance, center, 46);
    const blades = path('M-7 0 l3 -9 l3 7 l3 -11 l4 13z', color);
    return withWrappedCopies(position, 20, scaledSvg(chance.between(0.8, 1.5), blades));
  });
}

/** Draws a group of small flowers. */
function drawFlowers(chance: Chance, center: Point, count: number, color: Color): string {
  return times(count, () => {
    const petals = disc(0, 0, chance.between(3.4, 5), color);
    const middle = disc(0, 0, 1.6, darker(color, 0.25));
    return withWrappedCopies(pointNear(chance, center, 34), 6, petals + middle);
  });
}

/** Returns a random point around another one, closer above and below than on the sides. */
const pointNear = (chance: Chance, [x, y]: Point, maxDistance: number): Point => [
  Math.round(x + chance.between(-maxDistance, maxDistance)),
  Math.round(y + chance.between(-maxDistance, maxDistance) * 0.6),
];

/**
 * Repeats a drawing at the opposite edge if it reaches over an edge of the tile, so that tiles join without a seam. For
 * example, a drawing at x = 630 with a radius of 20 also appears at x = -10.
 */
function withWrappedCopies([x, y]: Point, radius: number, svg: string): string {
  const isVisible = (center: number) => center > -radius && center < MEADOW_TILE_PX + radius;
  const visibleCenters = (center: number) =>
    [center - MEADOW_TILE_PX, center, center + MEADOW_TILE_PX].filter(isVisible);
  return visibleCenters(x)
    .flatMap((copyX) => visibleCenters(y).map((copyY) => moved(copyX, copyY, svg)))
    .join('');
}
