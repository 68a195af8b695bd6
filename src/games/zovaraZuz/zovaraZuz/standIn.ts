import type { DisplayObject } from '#engine';

/** In a layer of things that stand on the ground, what stands further down is in front. */
export function standIn(thing: DisplayObject): void {
  thing.zIndex = thing.y + thing.height;
}
