import type { DisplayObject } from '../display/DisplayObject.ts';
import { stage } from '../display/Stage.ts';

/** A small object next to a point. The point is not on the object, but in its enlarged touch area. */
export interface NearbyObject {
  readonly object: DisplayObject;
  /** Distance from the object's edge to the point, in stage units. */
  readonly distance: number;
}

/**
 * Returns the topmost object that a press at this point of the stage hits. If this object is not `touchable`, it blocks
 * the press.
 */
export function objectAt(x: number, y: number): DisplayObject | null {
  return pressCandidatesAt(x, y).directHit;
}

/** Returns the object that a press hits, and the small objects in front of it that the press just misses. */
export function pressCandidatesAt(x: number, y: number) {
  const nearbyObjects: NearbyObject[] = [];
  const directHit = hitTest(stage, x, y, 1, nearbyObjects);
  return { directHit, nearbyObjects };
}

/**
 * Returns the object or descendant at a point in the parent's coordinates, and adds small objects near the point to
 * `nearbyObjects`. `parentScaleOnStage` is the parent's total scale on the stage.
 */
function hitTest(
  object: DisplayObject,
  parentX: number,
  parentY: number,
  parentScaleOnStage: number,
  nearbyObjects: NearbyObject[],
): DisplayObject | null {
  if (!object.visible || !object.renderable || object.disposed) return null;
  if (!object.touchable && !object.blocksTouches) return null;
  // Convert the point to the object's own coordinates.
  object.updateLocalTransform();
  const { a, b, c, d, tx, ty } = object.localTransform;
  const determinant = a * d - b * c;
  // An object with a scale of 0 can't be hit.
  if (determinant === 0) return null;
  const offsetX = parentX - tx;
  const offsetY = parentY - ty;
  const x = (d * offsetX - c * offsetY) / determinant;
  const y = (a * offsetY - b * offsetX) / determinant;
  const scale = parentScaleOnStage * Math.sqrt(Math.abs(determinant));
  return hitTestInside(object, x, y, scale, nearbyObjects);
}

/**
 * Returns the object or descendant at a point in the object's own coordinates. `scale` is the object's total scale on
 * the stage.
 */
function hitTestInside(
  object: DisplayObject,
  x: number,
  y: number,
  scale: number,
  nearbyObjects: NearbyObject[],
): DisplayObject | null {
  const isInside = object.covers(x, y);
  // An object that gets here without being touchable blocks touches: `hitTest` has ignored all others.
  if (!object.touchable) return isInside ? object : null;
  const canHitChildren = isInside || !object.clipsContent;
  const child = canHitChildren ? hitTestChildren(object, x, y, scale, nearbyObjects) : null;
  if (child) return child;
  if (isInside) return object.touchableEverywhere ? object : null;
  if (object.minTouchSize > 0) addIfNearby(object, x, y, scale, nearbyObjects);
  return null;
}

function hitTestChildren(
  object: DisplayObject,
  x: number,
  y: number,
  scale: number,
  nearbyObjects: NearbyObject[],
): DisplayObject | null {
  if (object.sortableChildren) object.sortChildren();
  // The last child is in front.
  for (let i = object.children.length - 1; i >= 0; i--) {
    const child = hitTest(object.children[i]!, x, y, scale, nearbyObjects);
    if (child) return child;
  }
  return null;
}

/** Adds an object to the list if its enlarged touch area contains this point, given in the object's coordinates. */
function addIfNearby(
  object: DisplayObject,
  x: number,
  y: number,
  scale: number,
  nearbyObjects: NearbyObject[],
): void {
  const { width, height } = object;
  const minSize = object.minTouchSize / scale;
  const marginX = Math.max(0, (minSize - width) / 2);
  const marginY = Math.max(0, (minSize - height) / 2);
  const distanceX = distanceOutsideLength(x, width);
  const distanceY = distanceOutsideLength(y, height);
  if (distanceX > marginX || distanceY > marginY) return;
  nearbyObjects.push({ object, distance: Math.hypot(distanceX, distanceY) * scale });
}

/** Returns how far a position is outside of the range from 0 to `length`. */
const distanceOutsideLength = (position: number, length: number) => Math.max(-position, position - length, 0);
