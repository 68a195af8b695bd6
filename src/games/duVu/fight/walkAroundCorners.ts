import type { PointData } from 'pixi.js';
import type { Box, DisplayObject } from '#engine';
import { overlap } from '#shell/map/boxes';
import { walk } from '#shell/map/walk';

/**
 * A walker who moves more diagonally than this needs no help at a corner, because it slides along the wall anyway.
 * The value is the ratio of sideways to forward movement.
 */
const MAX_SIDEWAYS_RATIO = 0.9;

/**
 * Takes a step. If only a small part of the walker is blocked by the end of a wall, it moves sideways around that end.
 */
export function walkAroundCorners(walker: DisplayObject, step: PointData, walls: readonly Box[]): void {
  const [mainAxis, sideAxis, sideLength] =
    Math.abs(step.x) > Math.abs(step.y) ? (['x', 'y', 'height'] as const) : (['y', 'x', 'width'] as const);
  const positionBefore = walker[mainAxis];
  walk(walker, step.x, step.y, walls);
  const speed = Math.abs(step[mainAxis]);
  if (walker[mainAxis] !== positionBefore || Math.abs(step[sideAxis]) > speed * MAX_SIDEWAYS_RATIO) return;
  const body = walker.boundsInParent();
  body[mainAxis] += step[mainAxis];
  const wall = walls.find((candidate) => overlap(candidate, body));
  if (!wall) return;
  const sideStep = { x: 0, y: 0 };
  if (body[sideAxis] + body[sideLength] > wall[sideAxis] + wall[sideLength]) sideStep[sideAxis] = speed;
  else if (body[sideAxis] < wall[sideAxis]) sideStep[sideAxis] = -speed;
  walk(walker, sideStep.x, sideStep.y, walls);
}
