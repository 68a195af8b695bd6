import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { clamp } from '#engine';

/** So far from the edges of a map all of him is seen. */
const MARGIN = { side: 50, top: 140 } as const;

/** Where on a map somebody can stand who wants to go to a place that may lie beyond it. */
export function onGround({ width, height }: DisplayObject, { x, y }: PointData): PointData {
  return {
    x: clamp(x, MARGIN.side, width - MARGIN.side),
    y: clamp(y, MARGIN.top, height),
  };
}
