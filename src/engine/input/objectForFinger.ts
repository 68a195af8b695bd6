import type { PointData } from 'pixi.js';
import { clamp } from '../clamp.ts';
import type { DisplayObject } from '../display/DisplayObject.ts';
import { stage } from '../display/Stage.ts';
import { objectAt, pressCandidatesAt } from './objectAt.ts';

/** Returns the object that a finger is meant to press: a small one that it just misses, or else the one under it. */
export function objectForFinger(x: number, y: number): DisplayObject | null {
  const { directHit, nearbyObjects } = pressCandidatesAt(x, y);
  const nearestFirst = nearbyObjects.sort((a, b) => a.distance - b.distance);
  for (const { object } of nearestFirst) {
    const isMeant = hasPriorityOver(object, directHit) && isNearestPointReachable(object, x, y);
    if (isMeant) return object;
  }
  return directHit;
}

/** Whether a small object next to a finger gets the press, rather than the object under the finger. */
function hasPriorityOver(smallObject: DisplayObject, directHit: DisplayObject | null): boolean {
  const responder = nearestReactingAncestorOf(directHit);
  if (!responder) return true;
  // A small object has priority over its own background, but not over a button next to it.
  return isOnTopOf(smallObject, responder);
}

/**
 * Returns the object that reacts to a press on `object`: itself or its nearest ancestor with a listener, a script or a
 * touch area. Null if there is none.
 */
function nearestReactingAncestorOf(object: DisplayObject | null): DisplayObject | null {
  for (let ancestor = object; ancestor; ancestor = ancestor.parent) {
    const { minTouchSize, ownListenerCount, scripts } = ancestor;
    const reactsToPresses = minTouchSize > 0 || ownListenerCount > 0 || scripts.length > 0;
    if (reactsToPresses) return ancestor;
  }
  return null;
}

/** Whether an object is a descendant of the background, or has its centre within the background's area. */
function isOnTopOf(object: DisplayObject, background: DisplayObject): boolean {
  if (isPartOf(object, background)) return true;
  const { x, y } = object.middleIn(background);
  return background.covers(x, y);
}

/** Whether the point of an object that is nearest to the finger is on the stage, and neither clipped nor covered. */
function isNearestPointReachable(object: DisplayObject, fingerX: number, fingerY: number): boolean {
  const { x, y } = nearestPointOf(object, fingerX, fingerY);
  return stage.covers(x, y) && isPartOf(objectAt(x, y), object);
}

/** Returns the point of an object that is nearest to a finger. Both positions are on the stage. */
function nearestPointOf(object: DisplayObject, fingerX: number, fingerY: number): PointData {
  const { x, y } = stage.convertPointTo(object, { x: fingerX, y: fingerY });
  // 1 pixel inside of the edge, because points on the right and lower edges don't belong to the object.
  const nearestX = clamp(x, 1, object.width - 1);
  const nearestY = clamp(y, 1, object.height - 1);
  return object.convertPointTo(stage, { x: nearestX, y: nearestY });
}

/** Whether an object is the container itself or inside of it. */
export function isPartOf(object: DisplayObject | null, container: DisplayObject): boolean {
  let ancestor = object;
  while (ancestor && ancestor !== container) ancestor = ancestor.parent;
  return ancestor !== null;
}
