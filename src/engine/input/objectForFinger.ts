import { clamp } from '../clamp.ts';
import type { DisplayObject } from '../display/DisplayObject.ts';
import { stage } from '../display/Stage.ts';
import type { Neighbour } from './objectAt.ts';
import { objectAt } from './objectAt.ts';

/**
 * What a finger means: the thing beneath it, or else the nearest small one beside it, which answers around itself.
 * So much room is left to others: nobody reaches over a neighbour's face, but all do over the ground they stand on.
 */
export function objectForFinger(x: number, y: number): DisplayObject | null {
  const neighbours: Neighbour[] = [];
  const under = objectAt(x, y, neighbours);
  if (neighbours.length === 0) return under;
  const face = faceOf(under);
  const meant = neighbours
    .sort((a, b) => a.distance - b.distance)
    .find(({ object }) => (!face || standsOn(object, face)) && isSeenFrom(object, x, y));
  return meant?.object ?? under;
}

/** The thing that a press on an object is for: the first one that answers to anything. */
function faceOf(object: DisplayObject | null): DisplayObject | null {
  let at = object;
  while (at && at !== stage && !at.minTouchSize && !at.ownListenerCount && !at.scripts.length) at = at.parent;
  return at;
}

function standsOn(object: DisplayObject, ground: DisplayObject): boolean {
  if (isPartOf(object, ground)) return true;
  const { x, y } = object.middleIn(ground);
  return ground.covers(x, y);
}

/**
 * Whether the nearest part of an object, a little inside of its edges, is there to press: on the stage, not cut off and
 * beneath nothing else.
 */
function isSeenFrom(object: DisplayObject, x: number, y: number): boolean {
  const finger = stage.convertPointTo(object, { x, y });
  const edge = object.convertPointTo(stage, {
    x: clamp(finger.x, 1, object.width - 1),
    y: clamp(finger.y, 1, object.height - 1),
  });
  if (!stage.covers(edge.x, edge.y)) return false;
  return isPartOf(objectAt(edge.x, edge.y), object);
}

export function isPartOf(object: DisplayObject | null, whole: DisplayObject): boolean {
  let at = object;
  while (at && at !== whole) at = at.parent;
  return at !== null;
}
