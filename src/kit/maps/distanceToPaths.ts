import { clamp } from '../../engine/clamp.ts';
import type { Point } from '../art/index.ts';

/** Returns the distance from a point to the nearest path. Each path is a line through several points. */
export function distanceToPaths(
  paths: readonly (readonly Point[])[],
  { x, y }: { x: number; y: number },
): number {
  const distances = paths.flatMap((path) => path.slice(1).map((to, i) => distanceToLine(path[i]!, to, x, y)));
  return Math.min(...distances);
}

/** Returns the distance from (x, y) to the nearest point of a straight line between two points. */
function distanceToLine([fromX, fromY]: Point, [toX, toY]: Point, x: number, y: number): number {
  const [dx, dy] = [toX - fromX, toY - fromY];
  /** Position of the nearest point: 0 is the start of the line, 1 its end. */
  const share = ((x - fromX) * dx + (y - fromY) * dy) / (dx ** 2 + dy ** 2);
  const clampedShare = clamp(share, 0, 1);
  return Math.hypot(fromX + dx * clampedShare - x, fromY + dy * clampedShare - y);
}
