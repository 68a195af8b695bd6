import type { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box, disc, moved, oval, path, times, withOpacity } from '../shapes.ts';
import type { Point } from '../smooth.ts';

/** Size of the repeated tile: large enough that nobody notices the repetition. */
export const MEADOW_TILE_PX = 640;
const SQUARE_PX = 80;
const FLOWER_COLORS: readonly Color[] = ['#ffffff', '#ffe27a', '#ffb3c4'];

/** Draws a checkerboard of two shades with patches of longer grass, and small groups of tufts and flowers. */
export function grass({ ground }: Palette, chance: Chance): string {
  const bladeColor = darker(ground, 0.14);
  const longGrassColor = darker(ground, 0.1);
  const start = [chance.next(), chance.next()] as const;
  /** Each point keeps its distance from the earlier ones. */
  const scatteredPoint = (i: number): Point => [
    Math.round(MEADOW_TILE_PX * ((start[0] + i * 0.755) % 1)),
    Math.round(MEADOW_TILE_PX * ((start[1] + i * 0.57) % 1)),
  ];
  const pointNear = ([x, y]: Point, maxDistance: number): Point => [
    Math.round(x + chance.between(-maxDistance, maxDistance)),
    Math.round(y + chance.between(-maxDistance, maxDistance) * 0.6),
  ];
  const drawTuft = (position: Point) =>
    withWrappedCopies(
      position,
      20,
      moved(0, 0, path('M-7 0 l3 -9 l3 7 l3 -11 l4 13z', bladeColor), 0, chance.between(0.8, 1.5)),
    );
  return (
    box(0, 0, MEADOW_TILE_PX, MEADOW_TILE_PX, 0, ground) +
    path(lightSquaresPath(), lighter(ground, 0.09)) +
    times(3, (i) =>
      withWrappedCopies(scatteredPoint(i), 260, drawLongGrass(chance, longGrassColor, 170 - i * 40)),
    ) +
    times(12, (i) => {
      const groupCenter = scatteredPoint(i + 3);
      return times(i % 3 ? 2 : 5, () => drawTuft(pointNear(groupCenter, 46)));
    }) +
    times(4, (i) => {
      const groupCenter = scatteredPoint(i + 15);
      const flowerColor = FLOWER_COLORS[i % FLOWER_COLORS.length]!;
      return times(i % 2 ? 2 : 4, () => {
        const flower =
          disc(0, 0, chance.between(3.4, 5), flowerColor) + disc(0, 0, 1.6, darker(flowerColor, 0.25));
        return withWrappedCopies(pointNear(groupCenter, 34), 6, flower);
      });
    })
  );
}

const lightSquaresPath = (): string =>
  times((MEADOW_TILE_PX / SQUARE_PX) ** 2 / 2, (i) => {
    const row = Math.floor((i * 2 * SQUARE_PX) / MEADOW_TILE_PX);
    const x = ((i * 2 * SQUARE_PX) % MEADOW_TILE_PX) + (row % 2 ? 0 : SQUARE_PX);
    return `M${x} ${row * SQUARE_PX}h${SQUARE_PX}v${SQUARE_PX}h-${SQUARE_PX}z`;
  });

/** Draws a patch of flat ovals. A smaller copy on top makes its edge look soft. */
function drawLongGrass(chance: Chance, color: Color, size: number): string {
  const drawOval = (i: number) => {
    const [x, y] = [(i - 1) * size * chance.between(0.35, 0.55), size * chance.between(-0.14, 0.14)];
    return oval(Math.round(x), Math.round(y), Math.round(size * chance.between(0.5, 0.7)), size * 0.3, color);
  };
  const layer = withOpacity(0.2, times(3, drawOval));
  return layer + moved(0, 0, layer, 0, 0.8);
}

/** Repeats a drawing at the opposite edge if it reaches over an edge of the tile. */
function withWrappedCopies([x, y]: Point, radius: number, svg: string): string {
  const copyPositions = (coordinate: number) =>
    [coordinate - MEADOW_TILE_PX, coordinate, coordinate + MEADOW_TILE_PX].filter(
      (copy) => copy > -radius && copy < MEADOW_TILE_PX + radius,
    );
  return copyPositions(x)
    .flatMap((left) => copyPositions(y).map((top) => moved(left, top, svg)))
    .join('');
}
