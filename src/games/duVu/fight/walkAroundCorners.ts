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
  const isMainlyHorizontal = Math.abs(step.x) > Math.abs(step.y);
  const mainAxis = isMainlyHorizontal ? 'x' : 'y';
  const sideAxis = isMainlyHorizontal ? 'y' : 'x';
  const speed = Math.abs(step[mainAxis]);

  const positionBefore = walker[mainAxis];
  walk(walker, step.x, step.y, walls);
  const hasAdvanced = walker[mainAxis] !== positionBefore;
  const isDiagonal = Math.abs(step[sideAxis]) > speed * MAX_SIDEWAYS_RATIO;
  if (hasAdvanced || isDiagonal) return;

  const blockedBody = walker.boundsInParent();
  blockedBody[mainAxis] += step[mainAxis];
  const wall = walls.find((candidate) => overlap(candidate, blockedBody));
  if (!wall) return;
  const sideStep = { x: 0, y: 0 };
  sideStep[sideAxis] = speed * directionAroundEnd(blockedBody, wall, sideAxis);
  walk(walker, sideStep.x, sideStep.y, walls);
}

/** Returns 1 or -1 if the body extends beyond an end of the wall on this axis, otherwise 0. */
function directionAroundEnd(body: Box, wall: Box, axis: 'x' | 'y'): 1 | -1 | 0 {
  const length = axis === 'x' ? 'width' : 'height';
  if (body[axis] + body[length] > wall[axis] + wall[length]) return 1;
  return body[axis] < wall[axis] ? -1 : 0;
}
