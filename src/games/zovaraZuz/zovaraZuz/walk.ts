import type { DisplayObject } from '#engine';
import type { Box } from '../shared/boxes.ts';
import { overlap } from '../shared/boxes.ts';

/** What one can walk on: the map's area, but for its walls. */
export interface Ground {
  readonly area: Box;
  readonly walls: readonly DisplayObject[];
}

/** Goes as far to the side, then up or down, as the ground allows; a way that is barred is not gone at all. */
export function walk(walker: DisplayObject, dx: number, dy: number, ground: Ground): void {
  const { width, height } = walker;
  if (isFree({ x: walker.x + dx, y: walker.y, width, height }, ground)) walker.x += dx;
  if (isFree({ x: walker.x, y: walker.y + dy, width, height }, ground)) walker.y += dy;
  standIn(walker);
}

/** In a layer of things that stand on the ground, what stands further down is in front. */
export function standIn(thing: DisplayObject): void {
  thing.zIndex = thing.y + thing.height;
}

function isFree(place: Box, { area, walls }: Ground): boolean {
  const { x, y, width, height } = place;
  const isInside = x >= 0 && x <= area.width - width && y >= 0 && y <= area.height - height;
  return isInside && !walls.some((wall) => overlap(wall, place));
}
