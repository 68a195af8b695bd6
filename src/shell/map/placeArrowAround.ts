import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';

/** So far from somebody's middle an arrow goes around him. */
export const ARROW_DISTANCE_PX = 110;
/** His middle is so high above his feet. */
const BODY_MIDDLE_HEIGHT_PX = 60;

/** Puts an arrow on that side of somebody to which it points. */
export function placeArrowAround(
  arrow: DisplayObject,
  { x, y }: PointData,
  distancePx = ARROW_DISTANCE_PX,
): void {
  const { rotation } = arrow;
  arrow.moveTo(
    x + Math.cos(rotation) * distancePx,
    y - BODY_MIDDLE_HEIGHT_PX + Math.sin(rotation) * distancePx,
  );
}
