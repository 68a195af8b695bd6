import type { Color, Patch } from '#kit';
import { distanceToPaths, filledPath, isOutside, outlineOf, smooth, strokedPath } from '#kit';
import type { Way } from './trail.ts';
import { trail } from './trail.ts';

/** Trodden ground, its rims, and the stones along them. */
export type RoadColors = readonly [ground: Color, rim: Color, pebble: Color];
export const mountainRoad: RoadColors = ['#d8c79a', '#b9a878', '#c9cfc4'];

const RIM = 9;

/** Places along some ways, now on one side, now on the other. */
export const beside = (ways: readonly Way[], apart: number, far: number) =>
  ways.flatMap((way) =>
    trail(way, apart).map(({ x, y, aside }, i) => {
      const by = i % 2 ? far : -far;
      return { x: Math.round(x + aside[0] * by), y: Math.round(y + aside[1] * by) };
    }),
  );

/** What the game draws of roads: they run into each other, and widen into places. */
export function roads(
  ways: readonly Way[],
  [ground, rim, pebble]: RoadColors,
  places: readonly Patch[] = [],
  width = 106,
) {
  const trodden = ways.map(smooth);
  const wide = places.map((place) => outlineOf(place));
  const trails = ways.map((way) => trail(way, 40).map(({ x, y }) => [x, y] as const));
  const pebbles = beside(ways, 58, width / 2 + RIM)
    .filter((at, i) => i % 7 < 4 && distanceToPaths(trails, at) > width / 2 + 3 && isOutside(at, places, 3))
    .map(({ x, y }, i) => `M${x} ${y}h${(i % 3) * 4 + 2}`)
    .join('');
  return [
    ...trodden.map((way) => strokedPath(rim, width + 2 * RIM, way)),
    ...wide.map((way) => [way, ground, rim, 2 * RIM] as const),
    ...trodden.map((way) => strokedPath(ground, width, way)),
    ...wide.map((way) => filledPath(ground, way)),
    strokedPath(rim, 21, pebbles),
    strokedPath(pebble, 12, pebbles),
  ];
}
