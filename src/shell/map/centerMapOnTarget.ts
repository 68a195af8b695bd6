import type { DisplayObject, Point } from '#engine';
import type { MapMargins } from './mapMargins.ts';
import { scrollMapToPoint } from './scrollMapTo.ts';

/**
 * Does the same as `scrollMapTo` for one half of a split screen: scrolls the map so that the target is in the middle of
 * `view`. `point` is only used for calculations, so that no object is created per step.
 */
export function centerMapOnTarget(
  target: DisplayObject,
  map: DisplayObject,
  view: DisplayObject,
  point: Point,
  margins?: Partial<MapMargins>,
): void {
  view.toLocal(target.position, map, point);
  scrollMapToPoint(map, point, view.width, margins);
}
