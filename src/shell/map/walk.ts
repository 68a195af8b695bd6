import type { Box, DisplayObject } from '#engine';
import { overlap } from './boxes.ts';

/**
 * Takes a step to the side, then one up or down, each only where no wall is in the way: whoever walks against a
 * wall slides along it, and whoever stands inside one can walk out. A map's walls are `areasNamed(map, 'wall')`. `body` is
 * what of the walker they stop: all of him, or only his feet, `pointBoxAt(walker)`.
 */
export function walk(
  walker: DisplayObject,
  dx: number,
  dy: number,
  walls: readonly Box[],
  body: Box = walker.boundsInParent(),
): void {
  const allowedDx = isBlocked(body, dx, 0, walls) ? 0 : dx;
  const allowedDy = isBlocked(body, allowedDx, dy, walls) ? 0 : dy;
  walker.moveTo(walker.x + allowedDx, walker.y + allowedDy);
}

/** A wall in which somebody stands already does not hold him. */
function isBlocked({ x, y, width, height }: Box, dx: number, dy: number, walls: readonly Box[]): boolean {
  const [currentBox, nextBox] = [
    { x, y, width, height },
    { x: x + dx, y: y + dy, width, height },
  ];
  return walls.some((wall) => overlap(wall, nextBox) && !overlap(wall, currentBox));
}
