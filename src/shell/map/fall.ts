import type { Box, DisplayObject } from '#engine';

/** Pixels a step, more in every step. */
export const GRAVITY = 0.5;

/** So far above the ground somebody stands: no part of him is in it, and he can walk on. */
export const GROUND_GAP_PX = 1;

/**
 * One step up or down of somebody seen from the side; `walk(walker, dx, 0, walls)` takes him to the side, and a jump
 * is `speed.y = -13`. He rises through whatever is above him and lands on tops. Tells whether he stands; then he has
 * stopped falling.
 */
export function fall(walker: DisplayObject, speed: { y: number }, platforms: readonly Box[]): boolean {
  speed.y += GRAVITY;
  const { left, right, bottom } = walker.boundsInParent();
  const isBelowWalker = (ground: Box) => left < ground.x + ground.width && right > ground.x;
  const isReachedNow = ({ y }: Box) => bottom <= y && bottom + speed.y > y - GROUND_GAP_PX;
  const landedOn = speed.y >= 0 && platforms.find((ground) => isReachedNow(ground) && isBelowWalker(ground));
  if (landedOn) speed.y = 0;
  walker.y = landedOn ? walker.y + landedOn.y - GROUND_GAP_PX - bottom : walker.y + speed.y;
  return Boolean(landedOn);
}
