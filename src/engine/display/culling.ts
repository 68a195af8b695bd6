import type { PointData, Rectangle } from 'pixi.js';
import { Bounds, Matrix } from 'pixi.js';
import type { DisplayObject } from './DisplayObject.ts';

/** Maximum distance at which an object draws outside of its own area. */
const MAX_DRAW_OVERHANG_PX = 100;
/** Maximum width plus height of a figure. */
const MAX_FIGURE_SIZE_PX = 1000;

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
    if (isLayerDrawn(layer)) cullChildren(layer, screen);
    else hiddenLayers.push(layer);
  }
  // Some of them are drawn now, because they are inside of an object that has just entered the screen.
  for (const layer of hiddenLayers) if (isLayerDrawn(layer)) cullChildren(layer, screen);
}

/** Whether the renderer draws a layer. False if it is not on the stage, or inside an object that was culled. */
function isLayerDrawn(layer: DisplayObject): boolean {
  return layer.parentRenderGroup !== null;
}

/** Shows the children that the screen can show, and hides all others. */
function cullChildren(layer: DisplayObject, screen: DisplayObject): void {
  // In a render group, scrolling updates only the layer itself, not all of its children.
  layer.enableRenderGroup();
  const view = visibleAreaOf(layer, screen);
  for (const child of layer.children) {
    const isOffScreen = !mayBeInView(child, view);
    if (isOffScreen === child.offScreen || isMaskOfOtherObject(child)) continue;
    if (isOffScreen) hideChild(layer, child);
    else showChild(layer, child);
  }
}

/** Whether the drawing library never draws an object itself, because it is the mask of another one. */
function isMaskOfOtherObject({ includeInBuild, offScreen }: DisplayObject): boolean {
  return !includeInBuild && !offScreen;
}

function showChild(layer: DisplayObject, child: DisplayObject): void {
  child.offScreen = false;
  child.includeInBuild = true;
  layer.renderGroup.addChild(child);
}

function hideChild(layer: DisplayObject, child: DisplayObject): void {
  child.offScreen = true;
  child.includeInBuild = false;
  // Children outside of the render group cost nothing when they change.
  layer.renderGroup.removeChild(child);
}

/** Whether any part of an object may be in the view. Always true for objects without a size. */
function mayBeInView(object: DisplayObject, view: Bounds): boolean {
  // The cheapest check comes first, because there may be thousands of objects.
  if (view.containsPoint(object.position.x, object.position.y)) return true;
  const hasNoSize = !object.width && !object.height;
  return hasNoSize || mayReachView(object, view);
}

/** Whether an object whose position is outside of the view may extend into it. */
function mayReachView(object: DisplayObject, view: Bounds): boolean {
  const { position, width, height, scale } = object;
  // Maximum distance from the position to any point of the object, at any rotation.
  const maxExtent = Math.abs(width * scale.x) + Math.abs(height * scale.y);
  if (!isPointNearView(position, maxExtent + MAX_DRAW_OVERHANG_PX, view)) return false;
  // Figures can draw outside of their bounds, so only larger objects are checked more exactly.
  const mayBeFigure = maxExtent < MAX_FIGURE_SIZE_PX;
  if (mayBeFigure) return true;
  return isBoxNearView(object.boundsInParent(), MAX_DRAW_OVERHANG_PX, view);
}

/** Whether the distance between a point and the view is less than `distance`. */
function isPointNearView({ x, y }: PointData, distance: number, view: Bounds): boolean {
  const isNearInX = x + distance > view.minX && x - distance < view.maxX;
  const isNearInY = y + distance > view.minY && y - distance < view.maxY;
  return isNearInX && isNearInY;
}

/** Whether the distance between a box and the view is less than `distance`. */
function isBoxNearView({ left, right, top, bottom }: Rectangle, distance: number, view: Bounds): boolean {
  const isNearInX = right + distance > view.minX && left - distance < view.maxX;
  const isNearInY = bottom + distance > view.minY && top - distance < view.maxY;
  return isNearInX && isNearInY;
}

/** Returns the area of a layer that the screen shows, in the layer's coordinates. */
function visibleAreaOf(layer: DisplayObject, screen: DisplayObject): Bounds {
  const screenToLayer = layer.getGlobalTransform(reusedMatrix, false).invert();
  const view = new Bounds();
  view.addFrame(0, 0, screen.width, screen.height, screenToLayer);
  return view;
}
