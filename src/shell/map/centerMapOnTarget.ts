import type { DisplayObject, Point } from '#engine';
import { stage, within } from '#engine';

/**
 * The camera of one half of a split screen: moves a map so that somebody on it stands in the middle of the view,
 * but shows nothing that lies beyond the map. Called in every step; `point` is the caller's, for its sums.
 */
export function centerMapOnTarget(
  target: DisplayObject,
  map: DisplayObject,
  view: DisplayObject,
  point: Point,
): void {
  view.toLocal(target.position, map, point);
  map.moveTo(
    within(map.x + view.width / 2 - point.x, view.width - map.width, 0),
    within(map.y + stage.height / 2 - point.y, stage.height - map.height, 0),
  );
}
