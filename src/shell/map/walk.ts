import type { Box, DisplayObject } from '#engine';
import { overlap } from './boxes.ts';

/**
 * Moves a character sideways, then up or down, each only if no wall is in the way. A character that walks against a
 * wall slides along it, and one that is inside a wall can leave it. `areasNamedLike(map, 'wall')` returns the walls of a
 * map. `body` is the area that collides with walls: the whole character, or only the feet with `pointBoxAt(walker)`.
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

/** Ignores walls that the character is already inside. */
function isBlocked(body: Box, dx: number, dy: number, walls: readonly Box[]): boolean {
  const movedBody = { x: body.x + dx, y: body.y + dy, width: body.width, height: body.height };
  return walls.some((wall) => overlap(wall, movedBody) && !overlap(wall, body));
}
