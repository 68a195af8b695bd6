import type { PointData } from 'pixi.js';
import { Utils } from '#core/Utils';

/**
 * Returns the item that is nearest to a position and closer than `maxDistance`, or null. If several are equally near,
 * returns the first one.
 */
export function findNearest<T>(
  items: readonly T[],
  positionOf: (item: T) => PointData,
  { x, y }: PointData,
  maxDistance = Number.POSITIVE_INFINITY,
): T | null {
  let nearest: T | null = null;
  let nearestDistance = maxDistance;
  for (const item of items) {
    const position = positionOf(item);
    const distance = Utils.GetDistance(position.x, position.y, x, y);
    if (distance >= nearestDistance) continue;
    nearest = item;
    nearestDistance = distance;
  }
  return nearest;
}
