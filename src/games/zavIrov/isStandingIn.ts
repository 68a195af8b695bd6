import type { PointData } from 'pixi.js';
import { Utils } from '#core/Utils';
import type { Box } from '#engine';

/** Whether a figure's feet are inside an area or on its edge. */
export const isStandingIn = (feet: PointData, { x, y, width, height }: Box): boolean =>
  Utils.pointInRect(feet.x, feet.y, x, y, width, height);
