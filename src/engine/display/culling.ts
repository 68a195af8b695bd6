import { Matrix } from 'pixi.js';
import type { DisplayObject } from './DisplayObject.ts';

/** Maximum distance at which an object draws outside of its own area. */
const MAX_OVERHANG_PX = 100;
/**
 * Objects whose width plus height is at least this (backgrounds) are checked a second time, with their exact bounds.
 * Smaller ones are not, because figures can be drawn outside of their bounds.
 */
const LARGE_OBJECT_PX = 1000;

interface VisibleArea {
  readonly left: number;
  readonly right: number;
  readonly top: number;
  readonly bottom: number;
}

const cullingLayers = new Set<DisplayObject>();
/** Receives the transform of each layer. The same object is used for all layers, to save memory. */
const reusedMatrix = new Matrix();

/** From now on, the children of this object are drawn only while they are on the screen. */
export function addCullingLayer(layer: DisplayObject): void {
  cullingLayers.add(layer);
}

export function removeCullingLayer(layer: DisplayObject): void {
  cullingLayers.delete(layer);
}

/**
 * Hides the children of large layers that are outside of the screen, and shows those that enter it. Call it before each
 * drawing.
 */
export function cullLayers(screen: DisplayObject): void {
  const hiddenLayers: DisplayObject[] = [];
  for (const layer of cullingLayers) {
    if (isDrawn(layer)) cullChildren(layer, screen);
    else hiddenLayers.push(layer);
  }
  // Layers can be inside of other layers. So the first loop may have brought some of the hidden ones back.
  for (const layer of hiddenLayers) if (isDrawn(layer)) cullChildren(layer, screen);
}

/** Whether the renderer draws a layer. False if it is not on the stage, or inside an object that was culled. */
function isDrawn(layer: DisplayObject): boolean {
  return layer.parentRenderGroup !== null;
}

/** Shows the children that the screen can show, and hides all others. */
function cullChildren(layer: DisplayObject, screen: DisplayObject): void {
  // In a render group, scrolling updates only the layer itself, not all of its children.
  layer.enableRenderGroup();
  const visibleArea = visibleAreaOf(layer, screen);
  const { left, right, top, bottom } = visibleArea;
  for (const child of layer.children) {
    const { x, y } = child.position;
    const isPositionVisible = x > left && x < right && y > top && y < bottom;
    // The cheap check comes first, because there may be thousands of children.
    const isVisible = isPositionVisible || canReachView(child, visibleArea);
    if (isVisible && child.offScreen) showChild(layer, child);
    else if (!isVisible && !child.offScreen) hideChild(layer, child);
  }
}

function showChild(layer: DisplayObject, child: DisplayObject): void {
  child.offScreen = false;
  child.includeInBuild = true;
  layer.renderGroup.addChild(child);
}

function hideChild(layer: DisplayObject, child: DisplayObject): void {
  // The drawing library leaves out masks itself. They must stay as they are, or `showChild` would draw them later.
  const isLeftOutByLibrary = !child.includeInBuild;
  if (isLeftOutByLibrary) return;
  child.offScreen = true;
  child.includeInBuild = false;
  // Children outside of the render group cost nothing when they change.
  layer.renderGroup.removeChild(child);
}

/**
 * Whether an object can be visible although its position is outside of the screen. Always true for objects without a
 * size.
 */
function canReachView(object: DisplayObject, visibleArea: VisibleArea): boolean {
  const { width, height, position, scale } = object;
  if (!width && !height) return true;
  // Maximum distance from the position to any point of the object, at any rotation.
  const maxExtent = Math.abs(width * scale.x) + Math.abs(height * scale.y);
  // First a cheap test, which is sufficient for most objects.
  const isInReach = isPointNearView(position.x, position.y, maxExtent + MAX_OVERHANG_PX, visibleArea);
  if (!isInReach) return false;
  if (maxExtent < LARGE_OBJECT_PX) return true;
  const box = object.boundsInParent();
  return isBoxNearView(box.x, box.y, box.width, box.height, MAX_OVERHANG_PX, visibleArea);
}

/** Whether the distance between a point and the visible area is less than `distance`. */
function isPointNearView(x: number, y: number, distance: number, visibleArea: VisibleArea): boolean {
  return isBoxNearView(x, y, 0, 0, distance, visibleArea);
}

/** Whether the distance between a box and the visible area is less than `distance`. */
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

/** Returns the area of a layer that the screen shows, in the layer's coordinates. */
function visibleAreaOf(layer: DisplayObject, screen: DisplayObject): VisibleArea {
  const { width, height } = screen;
  // The inverted transform converts points of the screen to the layer's coordinates.
  const { a, b, c, d, tx, ty } = layer.getGlobalTransform(reusedMatrix, false).invert();
  // (tx, ty) is the top left corner of the screen. Its edges are the vectors (a, b) × width and (c, d) × height.
  return {
    left: tx + Math.min(0, a * width) + Math.min(0, c * height),
    right: tx + Math.max(0, a * width) + Math.max(0, c * height),
    top: ty + Math.min(0, b * width) + Math.min(0, d * height),
    bottom: ty + Math.max(0, b * width) + Math.max(0, d * height),
  };
}
