import { Matrix } from 'pixi.js';
import type { DisplayObject } from './DisplayObject.ts';

/** How far an object may draw beyond its own size before it is missed at the edge of the screen. */
const OVERHANG_PX = 100;
/** Width and height together of what is worth a closer look: grounds, but nobody who may be seen beside his place. */
const LARGE_PX = 1000;

interface View {
  readonly left: number;
  readonly right: number;
  readonly top: number;
  readonly bottom: number;
}

const layers = new Set<DisplayObject>();
const toLayer = new Matrix();

export function addCullingLayer(layer: DisplayObject): void {
  layers.add(layer);
}

export function removeCullingLayer(layer: DisplayObject): void {
  layers.delete(layer);
}

/**
 * Leaves out of the drawing what lies off the screen, and brings back what comes into view. Runs before each
 * drawing. Each layer is a render group of its own: scrolling it moves nothing but the layer.
 */
export function cullLayers(screen: DisplayObject): void {
  const absent: DisplayObject[] = [];
  for (const layer of layers) {
    if (layer.parentRenderGroup) cull(layer, screen);
    else absent.push(layer);
  }
  // One within another may have come into view with it.
  for (const layer of absent) if (layer.parentRenderGroup) cull(layer, screen);
}

function cull(layer: DisplayObject, screen: DisplayObject): void {
  layer.enableRenderGroup();
  const view = viewOf(layer, screen);
  const { left, right, top, bottom } = view;
  const group = layer.renderGroup;
  for (const child of layer.children) {
    const { x, y } = child.position;
    const within = x > left && x < right && y > top && y < bottom;
    const seen = within || reaches(child, view);
    // What the library leaves out by itself is somebody's mask.
    if (seen !== child.offScreen || (!seen && !child.includeInBuild)) continue;
    child.offScreen = !seen;
    child.includeInBuild = seen;
    // Outside the group, whatever changes of the child costs nothing.
    if (seen) group.addChild(child);
    else group.removeChild(child);
  }
}

/** Whether an object may be seen whose position is not. Without a size it may reach anywhere. */
function reaches(object: DisplayObject, view: View): boolean {
  const { width, height, position, scale } = object;
  if (!width && !height) return true;
  // It lies within this distance whichever way it is turned.
  const reach = Math.abs(width * scale.x) + Math.abs(height * scale.y);
  if (!isNear(position.x, position.y, 0, 0, reach + OVERHANG_PX, view)) return false;
  if (reach < LARGE_PX) return true;
  const box = object.boundsInParent();
  return isNear(box.x, box.y, box.width, box.height, OVERHANG_PX, view);
}

/** Whether a box lies no further from the screen than that. */
function isNear(
  x: number,
  y: number,
  width: number,
  height: number,
  distance: number,
  { left, right, top, bottom }: View,
): boolean {
  return (
    x + width + distance > left &&
    x - distance < right &&
    y + height + distance > top &&
    y - distance < bottom
  );
}

/** The box around the screen in the coordinates of a layer. */
function viewOf(layer: DisplayObject, { width, height }: DisplayObject): View {
  const { a, b, c, d, tx, ty } = layer.getGlobalTransform(toLayer, false).invert();
  return {
    left: tx + Math.min(0, a * width) + Math.min(0, c * height),
    right: tx + Math.max(0, a * width) + Math.max(0, c * height),
    top: ty + Math.min(0, b * width) + Math.min(0, d * height),
    bottom: ty + Math.max(0, b * width) + Math.max(0, d * height),
  };
}
