import { roundToTenth } from './roundToTenth.ts';

export type Point = readonly [x: number, y: number];

/** Returns the path of a smooth curve through all points, a Catmull-Rom spline. */
export function smoothPath(points: readonly Point[]): string {
  const handles = points.map(curveHandles);
  let d = `M${coordinates(points[0]!)}`;
  for (let i = 1; i < points.length; i++) {
    const startHandle = handles[i - 1]!.after;
    const endHandle = handles[i]!.before;
    d += `C${coordinates(startHandle)} ${coordinates(endHandle)} ${coordinates(points[i]!)}`;
  }
  return d;
}

/**
 * Returns the control points before and after a point of the curve. They lie on a line through this point, parallel to
 * the line between its two neighbours.
 */
function curveHandles(point: Point, i: number, points: readonly Point[]): { before: Point; after: Point } {
  const [x, y] = point;
  const [previousX, previousY] = points[i - 1] ?? point;
  const [nextX, nextY] = points[i + 1] ?? point;
  const [dx, dy] = [(nextX - previousX) / 6, (nextY - previousY) / 6];
  return { before: [x - dx, y - dy], after: [x + dx, y + dy] };
}

const coordinates = ([x, y]: Point): string => `${roundToTenth(x)} ${roundToTenth(y)}`;
