import type { DisplayObject } from '#engine';

/** Objects further down on the map are drawn in front. */
export function updateDepth(object: DisplayObject): void {
  object.zIndex = object.y + object.height;
}
