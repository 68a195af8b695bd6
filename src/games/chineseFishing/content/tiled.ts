import type { Art } from '#kit';
import { picture } from '#kit';

/** A picture again and again, over so many px. */
export const tiled = (face: Art, width: number) => picture(face, { width, tiled: true });
