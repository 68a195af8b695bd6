import type { Box, DisplayObject, Rectangle } from '#engine';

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
  const bounds = walker.boundsInParent();
  const isRising = speed.y < 0;
  const platform = isRising ? undefined : findPlatformToLandOn(bounds, speed.y, platforms);
  if (!platform) {
    walker.y += speed.y;
    return false;
  }
  const distanceToPlatform = platform.y - GROUND_GAP_PX - bounds.bottom;
  walker.y += distanceToPlatform;
  speed.y = 0;
  return true;
}

/** Returns a platform below a character that the character reaches by falling this far. */
function findPlatformToLandOn(
  { left, right, bottom }: Rectangle,
  fallDistance: number,
  platforms: readonly Box[],
): Box | undefined {
  return platforms.find(({ x, y, width }) => {
    const isBelow = bottom <= y && left < x + width && right > x;
    const isReached = bottom + fallDistance > y - GROUND_GAP_PX;
    return isBelow && isReached;
  });
}
