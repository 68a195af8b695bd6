import type { DisplayObject } from '#engine';

/**
 * Whether somebody who runs to the right through a level of boxes should jump now: something is in his way, or the ground
 * ends and he would fall into a hazard.
 */
export function shouldJump(player: DisplayObject, things: readonly DisplayObject[]): boolean {
  const [BEFORE, FALL] = [40, 170];
  const [front, head, foot] = [player.x + player.width, player.y, player.y + player.height];
  const solids = things.filter(({ name }) => /block|fire|man|redP/.test(name));
  const meets = (from: number, to: number, top: number, bottom: number) =>
    solids.filter((it) => it.x < to && it.x + it.width > from && it.y < bottom && it.y + it.height > top);
  if (meets(front, front + BEFORE, head, foot - 3).length > 0) return true;
  const isGround = ({ name }: DisplayObject) => /block|redP/.test(name);
  const hasGround = meets(front, front + 15, foot, foot + 15).some(isGround);
  return !hasGround && !meets(front, front + FALL, foot, foot + 300).every(isGround);
}
