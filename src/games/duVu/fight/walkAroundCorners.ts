import type { PointData } from 'pixi.js';
import type { Box, DisplayObject } from '#engine';
import { overlap } from '#shell/map/boxes';
import { walk } from '#shell/map/walk';

/**
 * A walker who moves more diagonally than this needs no help at a corner, because it slides along the wall anyway.
 * The value is the ratio of sideways to forward movement.
 */
const MAX_SIDEWAYS_RATIO = 0.9;

type Axis = 'x' | 'y';

/** Takes a step. If the end of a wall blocks only a part of the walker, it moves sideways around that end. */
export function walkAroundCorners(walker: DisplayObject, step: PointData, walls: readonly Box[]): void {
  const forwardAxis: Axis = Math.abs(step.x) > Math.abs(step.y) ? 'x' : 'y';
  const sideAxis: Axis = forwardAxis === 'x' ? 'y' : 'x';
  const positionBefore = walker[forwardAxis];
  walk(walker, step.x, step.y, walls);
  const isBlocked = walker[forwardAxis] === positionBefore;
  const isDiagonal = Math.abs(step[sideAxis]) > Math.abs(step[forwardAxis]) * MAX_SIDEWAYS_RATIO;
  if (!isBlocked || isDiagonal) return;

  // Find the wall in front, and the end of it that doesn't block the whole body.
  const bodyAfterStep = walker.boundsInParent();
  bodyAfterStep[forwardAxis] += step[forwardAxis];
  const wall = walls.find((candidate) => overlap(candidate, bodyAfterStep));
  if (!wall) return;
  const sideStep = Math.abs(step[forwardAxis]) * directionAroundEnd(bodyAfterStep, wall, sideAxis);
  if (sideAxis === 'x') walk(walker, sideStep, 0, walls);
  else walk(walker, 0, sideStep, walls);
}

/** Returns 1 or -1 if the body extends beyond an end of the wall on this axis, otherwise 0. */
function directionAroundEnd(body: Box, wall: Box, axis: Axis): 1 | -1 | 0 {
  const length = axis === 'x' ? 'width' : 'height';
  if (body[axis] + body[length] > wall[axis] + wall[length]) return 1;
  return body[axis] < wall[axis] ? -1 : 0;
}
