import type { DisplayObject } from '../display/DisplayObject.ts';
import { stage } from '../display/Stage.ts';

/** A face for fingers beside the point of a press. */
export interface NearbyObject {
  readonly object: DisplayObject;
  /** From its edge to the finger, in units of the stage. */
  readonly distance: number;
}

/**
 * The topmost object that takes presses at a point of the stage. One that is not touchable is a shield: it
 * swallows them. The `neighbours` that lie above it and reach to that point are collected on the way.
 */
export function objectAt(x: number, y: number, nearbyObjects: NearbyObject[] = []): DisplayObject | null {
  return hitTest(stage, x, y, 1, nearbyObjects);
}

/** The object under a point of its parent, its last drawn child first; `scale` is the parent's on the stage. */
function hitTest(
  object: DisplayObject,
  parentX: number,
  parentY: number,
  scale: number,
  nearbyObjects: NearbyObject[],
): DisplayObject | null {
  if (!object.visible || !object.renderable || object.disposed) return null;
  if (!object.touchable && !object.blocksTouches) return null;
  object.updateLocalTransform();
  const { a, b, c, d, tx, ty } = object.localTransform;
  const determinant = a * d - b * c;
  // Scaled down to nothing: there is no point to hit.
  if (determinant === 0) return null;
  const [offsetX, offsetY] = [parentX - tx, parentY - ty];
  const [x, y] = [(d * offsetX - c * offsetY) / determinant, (a * offsetY - b * offsetX) / determinant];
  const isInside = object.covers(x, y);
  if (!object.touchable) return isInside ? object : null;
  const ownScale = scale * Math.sqrt(Math.abs(determinant));
  const child =
    isInside || !object.clipsContent ? hitTestChildren(object, x, y, ownScale, nearbyObjects) : null;
  if (child) return child;
  if (isInside) return object.touchableEverywhere ? object : null;
  if (object.minTouchSize > 0) addIfNearby(object, x, y, ownScale, nearbyObjects);
  return null;
}

function hitTestChildren(
  object: DisplayObject,
  x: number,
  y: number,
  scale: number,
  neighbours: NearbyObject[],
): DisplayObject | null {
  if (object.sortableChildren) object.sortChildren();
  for (let i = object.children.length - 1; i >= 0; i--) {
    const child = hitTest(object.children[i]!, x, y, scale, neighbours);
    if (child) return child;
  }
  return null;
}

/** Collects an object if its face for fingers reaches to a point beside it, in its own coordinates. */
function addIfNearby(
  object: DisplayObject,
  x: number,
  y: number,
  scale: number,
  neighbours: NearbyObject[],
): void {
  const { width, height, minTouchSize } = object;
  const [distanceX, distanceY] = [distanceOutside(x, width), distanceOutside(y, height)];
  const isInTouchArea = (distance: number, size: number) =>
    distance <= Math.max(0, (minTouchSize / scale - size) / 2);
  if (isInTouchArea(distanceX, width) && isInTouchArea(distanceY, height))
    neighbours.push({ object, distance: Math.hypot(distanceX, distanceY) * scale });
}

/** How far a place lies outside of a length. */
const distanceOutside = (position: number, length: number) => Math.max(-position, position - length, 0);
