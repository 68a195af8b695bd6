import type { Color, Patch } from '#kit';
import { distanceToPaths, filledPath, isOutside, patchOutline, smoothPath, strokedPath } from '#kit';
import type { Road } from './pointsAlong.ts';
import { pointsAlong } from './pointsAlong.ts';

/** Colours of the road, of its edges and of the pebbles along them. */
export type RoadColors = readonly [ground: Color, rim: Color, pebble: Color];
export const mountainRoad: RoadColors = ['#d8c79a', '#b9a878', '#c9cfc4'];

const RIM_WIDTH = 9;

/** Returns points along roads, alternating between the left and the right side. */
export const pointsBeside = (roads: readonly Road[], spacing: number, distance: number) =>
  roads.flatMap((road) =>
    pointsAlong(road, spacing).map(({ x, y, sideDirection }, i) => {
      const offset = i % 2 ? distance : -distance;
      return { x: Math.round(x + sideDirection[0] * offset), y: Math.round(y + sideDirection[1] * offset) };
    }),
  );

/** Returns the paths that draw roads with their edges and pebbles. Roads join each other and the clearings. */
export function roadPaths(
  roads: readonly Road[],
  [ground, rim, pebble]: RoadColors,
  clearings: readonly Patch[] = [],
  width = 106,
) {
  const roadCurves = roads.map(smoothPath);
  const clearingOutlines = clearings.map((clearing) => patchOutline(clearing));
  const roadPoints = roads.map((road) => pointsAlong(road, 40).map(({ x, y }) => [x, y] as const));
  const pebbles = pointsBeside(roads, 58, width / 2 + RIM_WIDTH)
    .filter(
      (point, i) =>
        i % 7 < 4 && distanceToPaths(roadPoints, point) > width / 2 + 3 && isOutside(point, clearings, 3),
    )
    .map(({ x, y }, i) => `M${x} ${y}h${(i % 3) * 4 + 2}`)
    .join('');
  return [
    ...roadCurves.map((d) => strokedPath(rim, width + 2 * RIM_WIDTH, d)),
    ...clearingOutlines.map((d) => [d, ground, rim, 2 * RIM_WIDTH] as const),
    ...roadCurves.map((d) => strokedPath(ground, width, d)),
    ...clearingOutlines.map((d) => filledPath(ground, d)),
    strokedPath(rim, 21, pebbles),
    strokedPath(pebble, 12, pebbles),
  ];
}
