import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';

/** Distance between a character's middle and the arrow. */
export const ARROW_DISTANCE_PX = 110;
/** Height of a character's middle above the feet. */
const BODY_MIDDLE_HEIGHT_PX = 60;

/** Places an arrow next to a character, on the side to which the arrow points. */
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
