import type { Art, Color } from '#kit';
import { art, box, down, picture } from '#kit';

/** A narrow strip of all heights, to be stretched over the whole scene. */
export const column = (height: number, colors: readonly Color[]): Art =>
  art(8, height, box(0, 0, 8, height, 0, down(...colors)));

/** A picture again and again, over so many px. */
export const tiled = (face: Art, width: number) => picture(face, { width, tiled: true });
