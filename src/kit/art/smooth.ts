import { tenth } from './tenth.ts';

export type Point = readonly [x: number, y: number];

/** A smooth way through points. */
export function smooth(points: readonly Point[]): string {
  const last = points.length - 1;
  const at = (i: number): Point => points[Math.min(Math.max(i, 0), last)]!;
  let way = `M${tenth(at(0)[0])} ${tenth(at(0)[1])}`;
  for (let i = 0; i < last; i++) {
    const [before, from, to, after] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    const leave = [from[0] + (to[0] - before[0]) / 6, from[1] + (to[1] - before[1]) / 6];
    const arrive = [to[0] - (after[0] - from[0]) / 6, to[1] - (after[1] - from[1]) / 6];
    way += `C${[...leave, ...arrive, ...to].map(tenth).join(' ')}`;
  }
  return way;
}
