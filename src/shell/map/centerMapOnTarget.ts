import type { DisplayObject, Point } from '#engine';
import type { MapMargins } from './mapMargins.ts';
import { scrollMapToPoint } from './scrollMapTo.ts';

/**
 * The camera of one half of a split screen: `scrollMapTo` for somebody in the middle of that view. `point` is the caller's,
 * for its sums.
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
