import { Matrix } from 'pixi.js';
import type { DisplayObject } from './DisplayObject.ts';

/** Maximum distance at which an object draws outside of its own area. */
const MAX_OVERHANG_PX = 100;
/** Objects whose width plus height is at least this are checked a second time, with their exact bounds. */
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
  // The drawing library leaves out masks with the same flag. They must stay hidden, but `showChild` would show them.
  const isMask = !child.includeInBuild;
  if (isMask) return;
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
  const isInReach = isPointNearView(position.x, position.y, maxExtent + MAX_OVERHANG_PX, visibleArea);
  if (!isInReach) return false;
  // A small object may be a figure, which can be drawn outside of its bounds. So only large ones get the exact test.
  const isSmall = maxExtent < LARGE_OBJECT_PX;
  if (isSmall) return true;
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
  // The inverted transform converts points of the screen to the layer's coordinates. There, the screen may be rotated:
  // (tx, ty) is its top left corner, (a, b) the direction of its upper edge, and (c, d) that of its left edge.
  const { a, b, c, d, tx, ty } = layer.getGlobalTransform(reusedMatrix, false).invert();
  return {
    left: lowestOf(tx, a * width, c * height),
    right: highestOf(tx, a * width, c * height),
    top: lowestOf(ty, b * width, d * height),
    bottom: highestOf(ty, b * width, d * height),
  };
}

// The lowest and the highest x or y of a rotated rectangle: one of its corners, and the two edges that begin there.

const lowestOf = (corner: number, edge: number, otherEdge: number) =>
  corner + Math.min(0, edge) + Math.min(0, otherEdge);
const highestOf = (corner: number, edge: number, otherEdge: number) =>
  corner + Math.max(0, edge) + Math.max(0, otherEdge);
