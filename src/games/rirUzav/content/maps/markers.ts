import type { Block, PartSource } from '#kit';
import { shape } from '#kit';
import { BODY_SIZE } from './size.ts';

/** An area that only code sees. */
export const marker = (name: string, area: Block): PartSource => shape('none', { name, ...area });

/**
 * What keeps a walker off a thing that is drawn from `top` down to `foot`. He is as high as `BODY` and always drawn in
 * front: his feet stay below the thing, or his whole body above it.
 */
export function barrier(x: number, width: number, top: number, baseY: number): Block {
  const bottom = baseY - BODY_SIZE.height;
  const y = Math.min(top, bottom - 2);
  return { x, y, width, height: bottom - y };
}
