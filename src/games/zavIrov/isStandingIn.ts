import type { PointData } from 'pixi.js';
import { Utils } from '#core/Utils';
import type { Box } from '#engine';

/** Whether somebody's feet are in an area, or on its edge. */
export const isStandingIn = (feet: PointData, { x, y, width, height }: Box): boolean =>
  Utils.pointInRect(feet.x, feet.y, x, y, width, height);
