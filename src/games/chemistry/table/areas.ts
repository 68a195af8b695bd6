import type { DisplayObject, Point } from '#engine';
import { Rectangle, stage } from '#engine';

/** The point of an object that its position means, in another one. */
export function pivotIn(layer: DisplayObject, object: DisplayObject): Point {
  return object.convertPointTo(layer, object.pivot);
}

/** Where an object lies on the stage, as if it stood upright. */
export function areaOf(object: DisplayObject): Rectangle {
  const { x, y } = pivotIn(stage, object);
  const { width, height, anchorX, anchorY } = object;
  return new Rectangle(x - anchorX * width, y - anchorY * height, width, height);
}

/** A square on the stage around the point by which an object is held. */
export function squareAround(object: DisplayObject, size: number): Rectangle {
  const { x, y } = pivotIn(stage, object);
  return new Rectangle(x - size / 2, y - size / 2, size, size);
}
