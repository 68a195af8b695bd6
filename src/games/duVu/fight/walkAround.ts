import type { PointData } from 'pixi.js';
import type { Box, DisplayObject } from '#engine';
import { overlap } from '#shell/map/boxes';
import { walk } from '#shell/map/walk';

/** From so much sideways for each pixel ahead on, a walker slides along the wall wherever it leads him. */
const ASLANT = 0.9;

/** Takes a step, and slips around the end of a wall by which he would hang with his head, his feet or an elbow. */
export function walkAround(walker: DisplayObject, way: PointData, walls: readonly Box[]): void {
  const [ahead, across, breadth] =
    Math.abs(way.x) > Math.abs(way.y) ? (['x', 'y', 'height'] as const) : (['y', 'x', 'width'] as const);
  const stood = walker[ahead];
  walk(walker, way.x, way.y, walls);
  const speed = Math.abs(way[ahead]);
  if (walker[ahead] !== stood || Math.abs(way[across]) > speed * ASLANT) return;
  const body = walker.boundsInParent();
  body[ahead] += way[ahead];
  const wall = walls.find((one) => overlap(one, body));
  if (!wall) return;
  const slip = { x: 0, y: 0 };
  if (body[across] + body[breadth] > wall[across] + wall[breadth]) slip[across] = speed;
  else if (body[across] < wall[across]) slip[across] = -speed;
  walk(walker, slip.x, slip.y, walls);
}
