import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { clamp, stage } from '#engine';
import type { MapMargins } from './mapMargins.ts';

/**
 * Scrolls a map so that a character is in the middle of the screen. Call it in every step:
 * `scrollMapTo(this.view.m_game, this.player)`. The area beyond the map stays hidden, except for `margins`: with them,
 * the controls don't cover a character at the edge. A map that is smaller than the screen is aligned with the right and
 * lower edge of the screen.
 */
export function scrollMapTo(map: DisplayObject, target: DisplayObject, margins?: Partial<MapMargins>): void {
  scrollMapToPoint(map, target.middleIn(stage), stage.width, margins);
}

/** Scrolls a map so that a point moves to the middle of a view. The point is in the coordinates of that view. */
export function scrollMapToPoint(
  map: DisplayObject,
  { x, y }: PointData,
  width: number,
  { above = 0, below = 0, side = 0 }: Partial<MapMargins> = {},
): void {
  const centeredX = map.x + width / 2 - x;
  const centeredY = map.y + stage.height / 2 - y;
  // At these positions, the right and the lower edge of the map are visible.
  const minX = width - map.width - side;
  const minY = stage.height - map.height - below;
  map.moveTo(clamp(centeredX, minX, side), clamp(centeredY, minY, above));
}
