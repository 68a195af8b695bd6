import type { PointData } from 'pixi.js';
import type { Box, DisplayObject } from '#engine';
import { overlap } from '#shell/map/boxes';
import { walk } from '#shell/map/walk';

/** Steps with a higher ratio of sideways to forward movement count as diagonal. */
const MAX_SIDEWAYS_RATIO = 0.9;

type Axis = 'x' | 'y';

/** Takes a step. If the end of a wall blocks only a part of the walker, it moves sideways around that end. */
export function walkAroundCorners(walker: DisplayObject, step: PointData, walls: readonly Box[]): void {
  const forwardAxis: Axis = Math.abs(step.x) > Math.abs(step.y) ? 'x' : 'y';
  const sideAxis: Axis = forwardAxis === 'x' ? 'y' : 'x';
  const positionBefore = walker[forwardAxis];
  walk(walker, step.x, step.y, walls);
  const isBlocked = walker[forwardAxis] === positionBefore;
  // A diagonal step slides along the wall anyway.
  const isDiagonal = Math.abs(step[sideAxis]) > Math.abs(step[forwardAxis]) * MAX_SIDEWAYS_RATIO;
  if (isBlocked && !isDiagonal) sidestepWall(walker, forwardAxis, step[forwardAxis], walls);
}

/** If the wall in front blocks only a part of the walker, moves it one step sideways, towards the end of the wall. */
function sidestepWall(
  walker: DisplayObject,
  forwardAxis: Axis,
  forwardStep: number,
  walls: readonly Box[],
): void {
  const bodyAfterStep = walker.boundsInParent();
  bodyAfterStep[forwardAxis] += forwardStep;
  const wall = walls.find((candidate) => overlap(candidate, bodyAfterStep));
  if (!wall) return;
  const distance = Math.abs(forwardStep);
  if (forwardAxis === 'y') walk(walker, distance * directionAroundEnd(bodyAfterStep, wall, 'x'), 0, walls);
  else walk(walker, 0, distance * directionAroundEnd(bodyAfterStep, wall, 'y'), walls);
}

/** Returns 1 or -1 if the body extends beyond an end of the wall on this axis, otherwise 0. */
function directionAroundEnd(body: Box, wall: Box, axis: Axis): 1 | -1 | 0 {
  const length = axis === 'x' ? 'width' : 'height';
  if (body[axis] + body[length] > wall[axis] + wall[length]) return 1;
  return body[axis] < wall[axis] ? -1 : 0;
}
