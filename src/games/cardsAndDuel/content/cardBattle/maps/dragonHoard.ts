/*
 * Builds a single SVG drawing by joining strings: two ovals for the floor, the heap of gold, then
 * coins, gems and the crown. Later strings are painted over earlier ones, so the order of the sum
 * decides what covers what. Coins, gems and crown are drawn around their own origins and put in
 * place with moved.
 */
import type { Art } from '#kit';
import { artAt, Chance, disc, fineline, line, moved, outlined, oval, path, times } from '#kit';

const [GOLD, PALE_GOLD, DARK_GOLD] = ['#ffc83a', '#ffe88a', '#c98a1e'] as const;
const COIN_COUNT = 34;
const GEM_COLORS = ['#ef5a6a', '#5ac8f0', '#8fe07a'] as const;

const coin =
  oval(0, 3, 11, 7, DARK_GOLD, fineline) +
  oval(0, 0, 11, 7, GOLD, fineline) +
  oval(-2, -1, 5, 2.5, PALE_GOLD);
const drawGem = (i: number) =>
  path('M-10 -4 L-5 -11 H5 L10 -4 L0 9z', GEM_COLORS[i % GEM_COLORS.length]!, fineline);
const crown =
  path('M-22 0 L-26 -26 L-12 -14 L0 -32 L12 -14 L26 -26 L22 0 Q0 7 -22 0z', GOLD, outlined) +
  line('M-17 -5 Q0 1 17 -5', PALE_GOLD, 4) +
  disc(0, -12, 4.5, GEM_COLORS[0], fineline);

/**
 * The fixed seed keeps the heap the same on each load. One more draw before or between the coins
 * would shift those that follow.
 */
const random = new Chance(4);
/** Sorted, so that coins in front cover those behind them. */
const coinPositions = Array.from({ length: COIN_COUNT }, () => {
  // The square root spreads the coins evenly over the oval instead of crowding its centre: a draw
  // of 0.25 becomes a share of 0.5.
  const [angle, distanceShare] = [random.between(0, 2 * Math.PI), Math.sqrt(random.next())];
  return { x: Math.cos(angle) * distanceShare * 88, y: 6 + Math.sin(angle) * distanceShare * 50 };
}).sort((a, b) => a.y - b.y);

/** The treasure that a dragon guards. It covers the end of a road. */
export const dragonHoard: Art = artAt(
  -124,
  -88,
  248,
  176,
  oval(0, 6, 118, 78, '#3d3658', outlined) +
    oval(0, 0, 118, 76, '#5b5280', outlined) +
    path('M-98 24 Q-84 -18 -44 -28 Q-6 -66 36 -34 Q84 -22 98 24 Q60 62 0 62 T-98 24z', GOLD, outlined) +
    path('M-80 16 Q-66 -12 -36 -18 Q-4 -50 24 -28 Q-20 -10 -80 16z', PALE_GOLD) +
    times(COIN_COUNT, (i) => moved(coinPositions[i]!.x, coinPositions[i]!.y, coin)) +
    times(6, (i) => moved(-62 + i * 25, 8 + ((i * 23) % 34), drawGem(i))) +
    moved(4, -24, crown, -10),
);
