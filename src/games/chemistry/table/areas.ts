import type { DisplayObject, Point } from '#engine';
import { Rectangle, stage } from '#engine';

/** Returns the position of an object in the coordinates of `layer`. */
export function positionIn(layer: DisplayObject, object: DisplayObject): Point {
  return object.convertPointTo(layer, object.pivot);
}

/** Returns the area of an object on the stage, ignoring its rotation. */
export function stageAreaOf(object: DisplayObject): Rectangle {
  const { x, y } = positionIn(stage, object);
  const { width, height, anchorX, anchorY } = object;
  return new Rectangle(x - anchorX * width, y - anchorY * height, width, height);
}

/** Returns a square on the stage around the position of an object. */
export function squareAround(object: DisplayObject, size: number): Rectangle {
  const { x, y } = positionIn(stage, object);
  return new Rectangle(x - size / 2, y - size / 2, size, size);
}
