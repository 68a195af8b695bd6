import type { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box, disc, moved, oval, path, times, withOpacity } from '../shapes.ts';
import type { Point } from '../smooth.ts';

/** The side of its tile: so large that nobody sees its tufts come again. */
export const MEADOW = 640;
const SQUARE = 80;
const BLOOMS: readonly Color[] = ['#ffffff', '#ffe27a', '#ffb3c4'];

/** Two shades in a board of squares with longer grass in places, and tufts and flowers in small groups. */
export function grass({ ground }: Palette, chance: Chance): string {
  const blade = darker(ground, 0.14);
  const long = darker(ground, 0.1);
  const start = [chance.next(), chance.next()] as const;
  /** None of them comes near an earlier one. */
  const place = (i: number): Point => [
    Math.round(MEADOW * ((start[0] + i * 0.755) % 1)),
    Math.round(MEADOW * ((start[1] + i * 0.57) % 1)),
  ];
  const near = ([x, y]: Point, reach: number): Point => [
    Math.round(x + chance.between(-reach, reach)),
    Math.round(y + chance.between(-reach, reach) * 0.6),
  ];
  const tuft = (at: Point) =>
    onAllSides(
      at,
      20,
      moved(0, 0, path('M-7 0 l3 -9 l3 7 l3 -11 l4 13z', blade), 0, chance.between(0.8, 1.5)),
    );
  return (
    box(0, 0, MEADOW, MEADOW, 0, ground) +
    path(squares(), lighter(ground, 0.09)) +
    times(3, (i) => onAllSides(place(i), 260, patch(chance, long, 170 - i * 40))) +
    times(12, (i) => {
      const middle = place(i + 3);
      return times(i % 3 ? 2 : 5, () => tuft(near(middle, 46)));
    }) +
    times(4, (i) => {
      const middle = place(i + 15);
      const bloom = BLOOMS[i % BLOOMS.length]!;
      return times(i % 2 ? 2 : 4, () => {
        const flower = disc(0, 0, chance.between(3.4, 5), bloom) + disc(0, 0, 1.6, darker(bloom, 0.25));
        return onAllSides(near(middle, 34), 6, flower);
      });
    })
  );
}

const squares = (): string =>
  times((MEADOW / SQUARE) ** 2 / 2, (i) => {
    const row = Math.floor((i * 2 * SQUARE) / MEADOW);
    const x = ((i * 2 * SQUARE) % MEADOW) + (row % 2 ? 0 : SQUARE);
    return `M${x} ${row * SQUARE}h${SQUARE}v${SQUARE}h-${SQUARE}z`;
  });

/** Of flat round parts, and soft at its rim: it is two of them, one in the other. */
function patch(chance: Chance, color: Color, size: number): string {
  const part = (i: number) => {
    const [x, y] = [(i - 1) * size * chance.between(0.35, 0.55), size * chance.between(-0.14, 0.14)];
    return oval(Math.round(x), Math.round(y), Math.round(size * chance.between(0.5, 0.7)), size * 0.3, color);
  };
  const shade = withOpacity(0.2, times(3, part));
  return shade + moved(0, 0, shade, 0, 0.8);
}

/** What reaches over an edge of the tile comes in again at the opposite one. */
function onAllSides([x, y]: Point, reach: number, svg: string): string {
  const places = (at: number) =>
    [at - MEADOW, at, at + MEADOW].filter((place) => place > -reach && place < MEADOW + reach);
  return places(x)
    .flatMap((left) => places(y).map((top) => moved(left, top, svg)))
    .join('');
}
