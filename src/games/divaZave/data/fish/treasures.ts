import type { FishWithoutId } from './DivaZaveFishRecord.ts';

/** For each treasure: number per sea, grade, smallest and largest y position. */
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

/** Treasures, which are in every sea and pay coins. Each is worth ten coins more than the one before. */
export const treasures: FishWithoutId[] = treasureRows.map(([countPerSea, grade, minY, maxY], i) => ({
  fishMax: countPerSea,
  xx: grade,
  Img: `${13001 + i}`,
  Name: '',
  HP: 10 * (i + 1),
  Depth: [minY, maxY],
  value: 10 * (i + 1),
  ScaleHp: 0, // Treasures are not cut.
  Speed: 1,
}));
