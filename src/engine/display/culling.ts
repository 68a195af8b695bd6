import { Matrix } from 'pixi.js';
import type { DisplayObject } from './DisplayObject.ts';

/** How far an object may draw beyond its own size before it is missed at the edge of the screen. */
const MAX_OVERHANG_PX = 100;
/** Width and height together of what is worth a closer look: grounds, but nobody who may be seen beside his place. */
const LARGE_OBJECT_PX = 1000;

interface VisibleArea {
  readonly left: number;
  readonly right: number;
  readonly top: number;
  readonly bottom: number;
}

const layers = new Set<DisplayObject>();
const layerTransform = new Matrix();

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
  const skippedLayers: DisplayObject[] = [];
  for (const layer of layers) {
    if (layer.parentRenderGroup) cullChildren(layer, screen);
    else skippedLayers.push(layer);
  }
  // One within another may have come into view with it.
  for (const layer of skippedLayers) if (layer.parentRenderGroup) cullChildren(layer, screen);
}

function cullChildren(layer: DisplayObject, screen: DisplayObject): void {
  layer.enableRenderGroup();
  const visibleArea = visibleAreaOf(layer, screen);
  const { left, right, top, bottom } = visibleArea;
  const group = layer.renderGroup;
  for (const child of layer.children) {
    const { x, y } = child.position;
    const isPositionVisible = x > left && x < right && y > top && y < bottom;
    const isVisible = isPositionVisible || canReachView(child, visibleArea);
    // What the library leaves out by itself is somebody's mask.
    if (isVisible !== child.offScreen || (!isVisible && !child.includeInBuild)) continue;
    child.offScreen = !isVisible;
    child.includeInBuild = isVisible;
    // Outside the group, whatever changes of the child costs nothing.
    if (isVisible) group.addChild(child);
    else group.removeChild(child);
  }
}

/** Whether an object may be seen whose position is not. Without a size it may reach anywhere. */
function canReachView(object: DisplayObject, visibleArea: VisibleArea): boolean {
  const { width, height, position, scale } = object;
  if (!width && !height) return true;
  // It lies within this distance whichever way it is turned.
  const maxExtent = Math.abs(width * scale.x) + Math.abs(height * scale.y);
  if (!isBoxNearView(position.x, position.y, 0, 0, maxExtent + MAX_OVERHANG_PX, visibleArea)) return false;
  if (maxExtent < LARGE_OBJECT_PX) return true;
  const box = object.boundsInParent();
  return isBoxNearView(box.x, box.y, box.width, box.height, MAX_OVERHANG_PX, visibleArea);
}

/** Whether a box lies no further from the screen than that. */
function isBoxNearView(
  x: number,
  y: number,
  width: number,
  height: number,
  distance: number,
  { left, right, top, bottom }: VisibleArea,
): boolean {
  return (
    x + width + distance > left &&
    x - distance < right &&
    y + height + distance > top &&
    y - distance < bottom
  );
}

/** The box around the screen in the coordinates of a layer. */
function visibleAreaOf(layer: DisplayObject, { width, height }: DisplayObject): VisibleArea {
  const { a, b, c, d, tx, ty } = layer.getGlobalTransform(layerTransform, false).invert();
  return {
    left: tx + Math.min(0, a * width) + Math.min(0, c * height),
    right: tx + Math.max(0, a * width) + Math.max(0, c * height),
    top: ty + Math.min(0, b * width) + Math.min(0, d * height),
    bottom: ty + Math.max(0, b * width) + Math.max(0, d * height),
  };
}
