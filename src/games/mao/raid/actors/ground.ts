import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';

/** The upper edge of a map is no place to stand. */
const TOP_PX = 90;

/** Where on a map somebody can stand who wants to go to a place that may lie beyond it. */
export function onGround({ width, height }: DisplayObject, { x, y }: PointData): PointData {
  return {
    x: Math.min(Math.max(x, 0), width),
    y: Math.min(Math.max(y, TOP_PX), height),
  };
}
