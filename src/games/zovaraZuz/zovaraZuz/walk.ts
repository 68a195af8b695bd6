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
  if (checkX(walker, dx, ground)) walker.x += dx;
  if (checkY(walker, dy, ground)) walker.y += dy;
  standIn(walker);
}

/** In a layer of things that stand on the ground, what stands further down is in front. */
export function standIn(thing: DisplayObject): void {
  thing.zIndex = thing.y + thing.height;
}

function checkX({ x, y, width, height }: Box, dx: number, { area, walls }: Ground): boolean {
  const moved = { x: x + dx, y, width, height };
  return moved.x >= 0 && moved.x <= area.width - width && !walls.some((wall) => overlap(wall, moved));
}

function checkY({ x, y, width, height }: Box, dy: number, { area, walls }: Ground): boolean {
  const moved = { x, y: y + dy, width, height };
  return moved.y >= 0 && moved.y <= area.height - height && !walls.some((wall) => overlap(wall, moved));
}
