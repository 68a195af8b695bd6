import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import type { Box } from '#shell/map/boxes';
import { overlap } from '#shell/map/boxes';
import { walk } from '#shell/map/walk';

/** Takes a step, and slips around the end of a wall by which a foe would hang with its head or its feet. */
export function chase(foe: DisplayObject, { x, y }: PointData, walls: readonly Box[]): void {
  const stood = foe.x;
  walk(foe, x, y, walls);
  const hurry = Math.abs(x);
  if (foe.x !== stood || hurry < Math.abs(y)) return;
  const body = foe.boundsInParent();
  const { top, bottom } = body;
  body.x += x;
  const wall = walls.find((one) => overlap(one, body));
  if (!wall) return;
  if (bottom > wall.y + wall.height) walk(foe, 0, hurry, walls);
  else if (top < wall.y) walk(foe, 0, -hurry, walls);
}
