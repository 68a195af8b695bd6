import { Chance } from '../../../art/Chance.ts';
import type { Color } from '../../../art/color.ts';
import { disc, line, oval, path, times } from '../../../art/shapes.ts';

/** Patterns for the skin of a fish. They are larger than the fish and are clipped at its edges. */
export const fishMarkings = {
  bars: (color) => times(9, (i) => line(`M${64 - i * 17} -90 q-8 90 0 180`, color, 6)),
  /** Wavy lines on the back. */
  waves: (color) => times(11, (i) => line(`M${58 - i * 11} -40 q-7 14 0 22 q5 8 -2 14`, color, 4)),
  line: (color) => line('M60 -2 Q10 -6 -90 0', color, 7),
  trout: (color) => {
    const stripe = line('M54 2 Q10 -2 -90 2', color, 10, 0.8);
    const dotsOnBack = dots('#4a3a44', { count: 20, radius: 2.3, seed: 4, top: -22, bottom: -4 });
    return stripe + dotsOnBack;
  },
  spots: (color) => dots(color, { count: 26, radius: 4.5, seed: 7, top: -30, bottom: 6 }),
  dots: (color) => dots(color, { count: 46, radius: 2.6, seed: 3, top: -46, bottom: 46 }),
  blotches: (color) => dots(color, { count: 13, radius: 10, seed: 12, top: -34, bottom: 14 }),
  patches: (color) =>
    path(
      'M30 -50 Q38 -14 14 -10 Q-10 -10 -6 -50 Z M-18 -50 Q-22 -8 -44 -2 Q-60 -20 -50 -50 Z M8 40 Q6 10 -12 12 Q-30 18 -28 40 Z',
      color,
    ),
  scales: (color) =>
    times(5, (row) => {
      // Every second row is shifted by half a scale.
      const firstX = 34 - (row % 2) * 6;
      const y = row * 11 - 27;
      return times(8, (i) => line(`M${firstX - i * 12} ${y} q-7 5 0 11`, color, 2.4, 0.8));
    }),
  stars: (color) => {
    const stars = dots(color, { count: 30, radius: 2.4, seed: 9, top: -40, bottom: 20 });
    const constellation = line('M30 -30 L12 -14 L-12 -22 L-34 -4 L-58 -10', color, 1.6, 0.7);
    return stars + constellation;
  },
  /** A single patch at the throat, for penguins. */
  throat: (color) => oval(34, 8, 16, 9, color),
} satisfies Record<string, (color: Color) => string>;

export type FishMarking = keyof typeof fishMarkings;

interface DotOptions {
  readonly count: number;
  readonly radius: number;
  readonly seed: number;
  /** The highest and the lowest position. */
  readonly top: number;
  readonly bottom: number;
}

/** Draws dots of slightly different sizes at random positions. */
function dots(color: Color, { count, radius, seed, top, bottom }: DotOptions): string {
  const chance = new Chance(seed);
  return times(count, () => {
    const [x, y] = [chance.between(-74, 40), chance.between(top, bottom)];
    return disc(x, y, radius * chance.between(0.7, 1.2), color);
  });
}
