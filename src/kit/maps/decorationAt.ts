import type { Art } from '../art/index.ts';
import type { PictureSource } from '../describe.ts';
import { picture } from '../describe.ts';

/**
 * A drawing, or a picture of it with its own size and colour. All pictures of a drawing share one image in the package.
 */
export type Decoration = Art | PictureSource;

/** Places a decoration on a map. */
export const decorationAt = (decoration: Decoration, position: { x: number; y: number }): PictureSource =>
  'part' in decoration ? { ...decoration, ...position } : picture(decoration, position);
