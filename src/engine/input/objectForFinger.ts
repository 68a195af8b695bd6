import { clamp } from '../clamp.ts';
import type { DisplayObject } from '../display/DisplayObject.ts';
import { stage } from '../display/Stage.ts';
import type { NearbyObject } from './objectAt.ts';
import { objectAt } from './objectAt.ts';

/**
 * What a finger means: the thing beneath it, or else the nearest small one beside it, which answers around itself.
 * So much room is left to others: nobody reaches over a neighbour's face, but all do over the ground they stand on.
 */
export function objectForFinger(x: number, y: number): DisplayObject | null {
  const nearbyObjects: NearbyObject[] = [];
  const directHit = objectAt(x, y, nearbyObjects);
  if (nearbyObjects.length === 0) return directHit;
  const responder = responderOf(directHit);
  const nearestMatch = nearbyObjects
    .sort((a, b) => a.distance - b.distance)
    .find(
      ({ object }) => (!responder || isOnTopOf(object, responder)) && isNearestEdgeReachable(object, x, y),
    );
  return nearestMatch?.object ?? directHit;
}

/** The thing that a press on an object is for: the first one that answers to anything. */
function responderOf(object: DisplayObject | null): DisplayObject | null {
  let ancestor = object;
  while (
    ancestor &&
    ancestor !== stage &&
    !ancestor.minTouchSize &&
    !ancestor.ownListenerCount &&
    !ancestor.scripts.length
  )
    ancestor = ancestor.parent;
  return ancestor;
}

function isOnTopOf(object: DisplayObject, background: DisplayObject): boolean {
  if (isPartOf(object, background)) return true;
  const { x, y } = object.middleIn(background);
  return background.covers(x, y);
}

/**
 * Whether the nearest part of an object, a little inside of its edges, is there to press: on the stage, not cut off and
 * beneath nothing else.
 */
function isNearestEdgeReachable(object: DisplayObject, x: number, y: number): boolean {
  const fingerPoint = stage.convertPointTo(object, { x, y });
  const edgePoint = object.convertPointTo(stage, {
    x: clamp(fingerPoint.x, 1, object.width - 1),
    y: clamp(fingerPoint.y, 1, object.height - 1),
  });
  if (!stage.covers(edgePoint.x, edgePoint.y)) return false;
  return isPartOf(objectAt(edgePoint.x, edgePoint.y), object);
}

export function isPartOf(object: DisplayObject | null, container: DisplayObject): boolean {
  let at = object;
  while (at && at !== container) at = at.parent;
  return at !== null;
}
