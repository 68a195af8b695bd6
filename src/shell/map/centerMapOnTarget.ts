import type { DisplayObject, Point } from '#engine';
import { slide } from './follow.ts';
import type { Fringe } from './fringe.ts';

/**
 * The camera of one half of a split screen: `follow` for somebody in the middle of that view. `point` is the caller's,
 * for its sums.
 */
export function centerMapOnTarget(
  target: DisplayObject,
  map: DisplayObject,
  view: DisplayObject,
  point: Point,
  fringe?: Partial<Fringe>,
): void {
  view.toLocal(target.position, map, point);
  slide(map, point, view.width, fringe);
}
