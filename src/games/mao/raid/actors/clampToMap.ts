import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { clamp } from '#engine';

/** Within these margins, a fighter is completely visible at the edge of the map. */
const EDGE_MARGIN_PX = { side: 50, top: 140 } as const;

/** Returns the point of the map closest to the given one where a fighter can stand. */
export function clampToMap({ width, height }: DisplayObject, { x, y }: PointData): PointData {
  return {
    x: clamp(x, EDGE_MARGIN_PX.side, width - EDGE_MARGIN_PX.side),
    y: clamp(y, EDGE_MARGIN_PX.top, height),
  };
}
