import { clamp } from '../../engine/clamp.ts';
import { roundToTenth } from './roundToTenth.ts';

export type Point = readonly [x: number, y: number];

/** Returns the path of a smooth curve through all points, a Catmull-Rom spline. */
export function smoothPath(points: readonly Point[]): string {
  const last = points.length - 1;
  const pointAt = (i: number): Point => points[clamp(i, 0, last)]!;
  let d = `M${coordinates(pointAt(0))}`;
  for (let i = 0; i < last; i++) {
    const [previous, from, to, next] = [pointAt(i - 1), pointAt(i), pointAt(i + 1), pointAt(i + 2)];
    const firstHandle = curveHandle(from, previous, to);
    const secondHandle = curveHandle(to, next, from);
    d += `C${coordinates(firstHandle)} ${coordinates(secondHandle)} ${coordinates(to)}`;
  }
  return d;
}

/** Moves a point parallel to the line between its two neighbours, by a sixth of that line's length. */
const curveHandle = ([x, y]: Point, neighbourBehind: Point, neighbourAhead: Point): Point => [
  x + (neighbourAhead[0] - neighbourBehind[0]) / 6,
  y + (neighbourAhead[1] - neighbourBehind[1]) / 6,
];

const coordinates = ([x, y]: Point): string => `${roundToTenth(x)} ${roundToTenth(y)}`;
