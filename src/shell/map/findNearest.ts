import type { PointData } from 'pixi.js';
import { Utils } from '#core/Utils';

/** What is nearest to a place, and nearer than `reach`; the first one of several. */
export function findNearest<T>(
  things: readonly T[],
  placeOf: (thing: T) => PointData,
  { x, y }: PointData,
  reach = Number.POSITIVE_INFINITY,
): T | null {
  let found: T | null = null;
  let least = reach;
  for (const thing of things) {
    const place = placeOf(thing);
    const distance = Utils.GetDistance(place.x, place.y, x, y);
    if (distance >= least) continue;
    found = thing;
    least = distance;
  }
  return found;
}
