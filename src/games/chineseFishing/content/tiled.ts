import type { Art } from '#kit';
import { picture } from '#kit';

/** Repeats a picture horizontally over a width in pixels. */
export const tiled = (art: Art, width: number) => picture(art, { width, tiled: true });
