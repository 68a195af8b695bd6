import type { DisplayObject } from '#engine';

/**
 * Returns whether a player who runs to the right through a level of boxes should jump now, because there is an obstacle
 * ahead, or because the ground ends and there is a hazard below.
 */
export function shouldJump(player: DisplayObject, objects: readonly DisplayObject[]): boolean {
  const [OBSTACLE_DISTANCE_PX, LANDING_RANGE_PX] = [40, 170];
  const [right, top, bottom] = [player.x + player.width, player.y, player.y + player.height];
  const solidObjects = objects.filter(({ name }) => /block|fire|man|redP/.test(name));
  const solidsInArea = (minX: number, maxX: number, minY: number, maxY: number) =>
    solidObjects.filter(
      (it) => it.x < maxX && it.x + it.width > minX && it.y < maxY && it.y + it.height > minY,
    );
  if (solidsInArea(right, right + OBSTACLE_DISTANCE_PX, top, bottom - 3).length > 0) return true;
  const isGround = ({ name }: DisplayObject) => /block|redP/.test(name);
  const hasGroundAhead = solidsInArea(right, right + 15, bottom, bottom + 15).some(isGround);
  return (
    !hasGroundAhead && !solidsInArea(right, right + LANDING_RANGE_PX, bottom, bottom + 300).every(isGround)
  );
}
