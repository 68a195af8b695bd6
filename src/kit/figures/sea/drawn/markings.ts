import { Chance } from '../../../art/Chance.ts';
import type { Color } from '../../../art/color.ts';
import { disc, line, oval, path, times } from '../../../art/shapes.ts';

/** Patterns for the skin of a fish. They are larger than the fish and are clipped at its edges. */
export const fishMarkings = {
  bars: (color) => times(9, (i) => line(`M${64 - i * 17} -90 q-8 90 0 180`, color, 6)),
  /** Wavy lines on the back. */
  waves: (color) => times(11, (i) => line(`M${58 - i * 11} -40 q-7 14 0 22 q5 8 -2 14`, color, 4)),
  line: (color) => line('M60 -2 Q10 -6 -90 0', color, 7),
  /** A broad stripe and dots above it. */
  trout: (color) => line('M54 2 Q10 -2 -90 2', color, 10, 0.8) + dots('#4a3a44', 20, 2.3, 4, -22, -4),
  spots: (color) => dots(color, 26, 4.5, 7, -30, 6),
  dots: (color) => dots(color, 46, 2.6, 3, -46, 46),
  blotches: (color) => dots(color, 13, 10, 12, -34, 14),
  patches: (color) =>
    path(
      'M30 -50 Q38 -14 14 -10 Q-10 -10 -6 -50 Z M-18 -50 Q-22 -8 -44 -2 Q-60 -20 -50 -50 Z M8 40 Q6 10 -12 12 Q-30 18 -28 40 Z',
      color,
    ),
  scales: (color) =>
    times(5, (row) =>
      times(8, (i) => line(`M${34 - i * 12 - (row % 2) * 6} ${row * 11 - 27} q-7 5 0 11`, color, 2.4, 0.8)),
    ),
  stars: (color) =>
    dots(color, 30, 2.4, 9, -40, 20) + line('M30 -30 L12 -14 L-12 -22 L-34 -4 L-58 -10', color, 1.6, 0.7),
  /** A single patch at the throat, for penguins. */
  throat: (color) => oval(34, 8, 16, 9, color),
} satisfies Record<string, (color: Color) => string>;

export type FishMarking = keyof typeof fishMarkings;

function dots(color: Color, count: number, size: number, seed: number, top: number, bottom: number): string {
  const chance = new Chance(seed);
  return times(count, () => {
    const [x, y] = [chance.between(-74, 40), chance.between(top, bottom)];
    return disc(x, y, size * chance.between(0.7, 1.2), color);
  });
}
