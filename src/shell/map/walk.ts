import type { DisplayObject, Rectangle } from '#engine';

/**
 * Takes a step to the side, then one up or down, each only where no wall is in the way: whoever walks against a
 * wall slides along it. A map's walls are `map.childrenNamed('wall').map((wall) => wall.boundsInParent())`.
 */
export function walk(walker: DisplayObject, dx: number, dy: number, walls: readonly Rectangle[]): void {
  const { x, y } = walker;
  walker.x += dx;
  if (isInWall(walker, walls)) walker.x = x;
  walker.y += dy;
  if (isInWall(walker, walls)) walker.y = y;
}

function isInWall(walker: DisplayObject, walls: readonly Rectangle[]): boolean {
  const box = walker.boundsInParent();
  return walls.some((wall) => wall.intersects(box));
}
