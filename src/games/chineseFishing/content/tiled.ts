import type { Art } from '#kit';
import { picture } from '#kit';

/** A picture again and again, over so many px. */
export const tiled = (art: Art, width: number) => picture(art, { width, tiled: true });
