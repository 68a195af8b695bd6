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

/** Returns the control point beside a point of the curve: a sixth of the way from one neighbour to the other. */
const curveHandle = ([x, y]: Point, behind: Point, ahead: Point): Point => [
  x + (ahead[0] - behind[0]) / 6,
  y + (ahead[1] - behind[1]) / 6,
];

const coordinates = ([x, y]: Point): string => `${roundToTenth(x)} ${roundToTenth(y)}`;
