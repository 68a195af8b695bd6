import type { Art, Color } from '#kit';
import { art, box, darker, disc, lighter, OUTLINE, outlined, outlineStroke, path, scaledAt } from '#kit';

interface Coin {
  readonly color: Color;
  /** Symbol in the middle of the coin, so that players don't depend on its colour. */
  readonly stamp: (color: Color) => string;
}

const starPath = 'M0 -17 L5 -6 L17 -5 L8 3 L11 15 L0 9 L-11 15 L-8 3 L-17 -5 L-5 -6z';

/** The index is the coin type: copper, silver, gold, jade, crystal. */
const coins: readonly Coin[] = [
  { color: '#e08a55', stamp: () => box(-8, -8, 16, 16, 2, OUTLINE) },
  { color: '#d6e0ea', stamp: (c) => path('M4 -17 a17 17 0 1 0 0 34 a13 17 0 0 1 0 -34z', c) },
  { color: '#ffc832', stamp: (c) => path(starPath, c) },
  { color: '#4fd08a', stamp: (c) => path('M0 -18 Q18 -2 10 12 Q0 20 -10 12 Q-18 -2 0 -18z', c) },
  { color: '#b98bff', stamp: (c) => path('M-9 -14 H9 L17 -3 L0 17 L-17 -3z', c) },
];

export const coinColors = coins.map(({ color }) => color);

function drawCoin({ color, stamp }: Coin, size: number): Art {
  const coin =
    disc(0, 3, 34, darker(color, 0.35), outlined) +
    disc(0, 0, 34, color, outlined) +
    disc(0, 0, 25, lighter(color, 0.35), outlineStroke(2.5)) +
    stamp(darker(color, 0.35));
  return art(size, size, scaledAt(size / 2, size / 2 - size * 0.015, size / 78, coin));
}

/** Returns the pictures of all coin types. `size` is their width in pixels. */
export const coinPictures = (size: number): readonly Art[] => coins.map((coin) => drawCoin(coin, size));

/** Controller pages of components that show a coin. The index is the coin type. */
export const coinPages = ['copper', 'silver', 'gold', 'jade', 'crystal'] as const;

/** Returns page options that show the right coin on each page of `coinPages`. */
export const artByCoinPage = (pictures: readonly Art[]) =>
  Object.fromEntries(coinPages.map((page, type) => [page, { art: pictures[type]! }]));
