import { roundToTenth } from './roundToTenth.ts';

export type Point = readonly [x: number, y: number];

/** Returns the path of a smooth curve through all points. */
export function smoothPath(points: readonly Point[]): string {
  const last = points.length - 1;
  const pointAt = (i: number): Point => points[Math.min(Math.max(i, 0), last)]!;
  let d = `M${roundToTenth(pointAt(0)[0])} ${roundToTenth(pointAt(0)[1])}`;
  for (let i = 0; i < last; i++) {
    const [previous, from, to, next] = [pointAt(i - 1), pointAt(i), pointAt(i + 1), pointAt(i + 2)];
    const firstControl = [from[0] + (to[0] - previous[0]) / 6, from[1] + (to[1] - previous[1]) / 6];
    const secondControl = [to[0] - (next[0] - from[0]) / 6, to[1] - (next[1] - from[1]) / 6];
    d += `C${[...firstControl, ...secondControl, ...to].map(roundToTenth).join(' ')}`;
  }
  return d;
}
