import type { FishWithoutId } from './DivaZaveFishRecord.ts';

/** How many, grade, depth from and to. Each is worth ten coins more than the one before. */
const treasureRows = [
  [2, 1, 780, 3000],
  [2, 1, 1500, 3500],
  [2, 1, 2000, 4500],
  [1, 2, 2000, 4500],
  [1, 2, 3000, 5000],
  [1, 3, 3500, 5000],
  [1, 3, 4000, 5000],
  [1, 4, 4000, 5500],
  [1, 4, 4000, 6000],
  [1, 4, 5000, 7000],
  [1, 5, 6000, 8400],
  [1, 5, 7000, 8400],
] as const;

/** What drifts in every sea and is paid in coins. */
export const treasures: FishWithoutId[] = treasureRows.map(([fishMax, xx, from, to], i) => ({
  fishMax,
  xx,
  Img: `${13001 + i}`,
  Name: '',
  HP: 10 * (i + 1),
  Depth: [from, to],
  value: 10 * (i + 1),
  ScaleHp: 0,
  Speed: 1,
}));
