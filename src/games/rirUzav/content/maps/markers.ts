import type { Block, PartSource } from '#kit';
import { shape } from '#kit';
import { BODY_SIZE } from './size.ts';

/** Returns an invisible part that marks an area for code. */
export const areaMarker = (name: string, area: Block): PartSource => shape('none', { name, ...area });

/**
 * Returns the wall around an object that is drawn from `top` down to `baseY`. The player is always drawn in front of
 * it, so the wall keeps the player either below the object or completely above it.
 */
export function wallAround(x: number, width: number, top: number, baseY: number): Block {
  const bottom = baseY - BODY_SIZE.height;
  const y = Math.min(top, bottom - 2);
  return { x, y, width, height: bottom - y };
}
