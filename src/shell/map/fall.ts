import type { Box, DisplayObject } from '#engine';

/** Increase of the falling speed in each step, px per step. */
export const GRAVITY = 0.5;

/** Distance between a standing character and the ground. If they overlapped, the character could not walk. */
export const GROUND_GAP_PX = 1;

/**
 * Moves a character up or down by one step, in a game seen from the side. The character rises through platforms and
 * lands on top of them. Returns whether it is standing. To jump, set `speed.y = -13`. For sideways movement, use
 * `walk(walker, dx, 0, walls)`.
 */
export function fall(walker: DisplayObject, speed: { y: number }, platforms: readonly Box[]): boolean {
  speed.y += GRAVITY;
  const { left, right, bottom } = walker.boundsInParent();
  const nextBottom = bottom + speed.y;
  const landsOn = ({ x, y, width }: Box) => {
    const isBelowFeet = bottom <= y && left < x + width && right > x;
    const isReached = nextBottom > y - GROUND_GAP_PX;
    return isBelowFeet && isReached;
  };
  const isRising = speed.y < 0;
  const platform = isRising ? undefined : platforms.find(landsOn);
  if (!platform) {
    walker.y += speed.y;
    return false;
  }
  speed.y = 0;
  // Moves the feet from `bottom` to `platform.y - GROUND_GAP_PX`.
  walker.y = walker.y + platform.y - GROUND_GAP_PX - bottom;
  return true;
}
