import type { DisplayObject } from '../display/DisplayObject.ts';
import { stage } from '../display/Stage.ts';

/** A face for fingers beside the point of a press. */
export interface Neighbour {
  readonly object: DisplayObject;
  /** From its edge to the finger, in units of the stage. */
  readonly distance: number;
}

/**
 * The topmost object that takes presses at a point of the stage. One that is not touchable is a shield: it
 * swallows them. The `neighbours` that lie above it and reach to that point are collected on the way.
 */
export function objectAt(x: number, y: number, neighbours: Neighbour[] = []): DisplayObject | null {
  return hit(stage, x, y, 1, neighbours);
}

/** The object under a point of its parent, its last drawn child first; `scale` is the parent's on the stage. */
function hit(
  object: DisplayObject,
  parentX: number,
  parentY: number,
  scale: number,
  neighbours: Neighbour[],
): DisplayObject | null {
  if (!object.visible || !object.renderable || object.disposed) return null;
  if (!object.touchable && !object.blocksTouches) return null;
  object.updateLocalTransform();
  const { a, b, c, d, tx, ty } = object.localTransform;
  const area = a * d - b * c;
  // Scaled down to nothing: there is no point to hit.
  if (area === 0) return null;
  const [fromX, fromY] = [parentX - tx, parentY - ty];
  const [x, y] = [(d * fromX - c * fromY) / area, (a * fromY - b * fromX) / area];
  const inside = object.covers(x, y);
  if (!object.touchable) return inside ? object : null;
  const ownScale = scale * Math.sqrt(Math.abs(area));
  const child = inside || !object.clipsContent ? hitChild(object, x, y, ownScale, neighbours) : null;
  if (child) return child;
  if (inside) return object.touchableEverywhere ? object : null;
  if (object.minTouchSize > 0) noteNeighbour(object, x, y, ownScale, neighbours);
  return null;
}

function hitChild(
  object: DisplayObject,
  x: number,
  y: number,
  scale: number,
  neighbours: Neighbour[],
): DisplayObject | null {
  if (object.sortableChildren) object.sortChildren();
  for (let i = object.children.length - 1; i >= 0; i--) {
    const child = hit(object.children[i]!, x, y, scale, neighbours);
    if (child) return child;
  }
  return null;
}

/** Collects an object if its face for fingers reaches to a point beside it, in its own coordinates. */
function noteNeighbour(
  object: DisplayObject,
  x: number,
  y: number,
  scale: number,
  neighbours: Neighbour[],
): void {
  const { width, height, minTouchSize } = object;
  const [beside, above] = [beyond(x, width), beyond(y, height)];
  const reaches = (by: number, size: number) => by <= Math.max(0, (minTouchSize / scale - size) / 2);
  if (reaches(beside, width) && reaches(above, height))
    neighbours.push({ object, distance: Math.hypot(beside, above) * scale });
}

/** How far a place lies outside of a length. */
const beyond = (place: number, length: number) => Math.max(-place, place - length, 0);
