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
  const right = isBarred(body, dx, 0, walls) ? 0 : dx;
  const down = isBarred(body, right, dy, walls) ? 0 : dy;
  walker.moveTo(walker.x + right, walker.y + down);
}

/** A wall in which somebody stands already does not hold him. */
function isBarred({ x, y, width, height }: Box, dx: number, dy: number, walls: readonly Box[]): boolean {
  const [from, to] = [
    { x, y, width, height },
    { x: x + dx, y: y + dy, width, height },
  ];
  return walls.some((wall) => overlap(wall, to) && !overlap(wall, from));
}
