import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';

/** Creates a square picture with the origin in the middle. */
export const centredArt = (size: number, svg: string): Art => artAt(-size / 2, -size / 2, size, size, svg);
