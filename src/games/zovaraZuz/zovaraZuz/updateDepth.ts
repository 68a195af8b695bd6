import type { DisplayObject } from '#engine';

/** In a layer of things that stand on the ground, what stands further down is in front. */
export function updateDepth(object: DisplayObject): void {
  object.zIndex = object.y + object.height;
}
