import type { DisplayObject } from '../display/DisplayObject.ts';
import { stage } from '../display/Stage.ts';

/**
 * The topmost object that takes presses at a point of the stage. One that is not touchable is a shield: it
 * swallows them.
 */
export function objectAt(x: number, y: number): DisplayObject | null {
  return hit(stage, x, y);
}

/** The object under a point of its parent, its last drawn child first. */
function hit(object: DisplayObject, parentX: number, parentY: number): DisplayObject | null {
  if (!object.visible || !object.renderable || object.disposed) return null;
  if (!object.touchable && !object.shielding) return null;
  object.updateLocalTransform();
  const { a, b, c, d, tx, ty } = object.localTransform;
  const area = a * d - b * c;
  // Scaled down to nothing: there is no point to hit.
  if (area === 0) return null;
  const [fromX, fromY] = [parentX - tx, parentY - ty];
  const [x, y] = [(d * fromX - c * fromY) / area, (a * fromY - b * fromX) / area];
  const inside = object.covers(x, y);
  if (!object.touchable) return inside ? object : null;
  if (object.clips && !inside) return null;
  if (object.sortableChildren) object.sortChildren();
  for (let i = object.children.length - 1; i >= 0; i--) {
    const child = hit(object.children[i]!, x, y);
    if (child) return child;
  }
  return object.solid && inside ? object : null;
}
