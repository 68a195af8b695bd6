import type { Art } from '../art/index.ts';
import type { PictureSource } from '../describe.ts';
import { picture } from '../describe.ts';

/** A drawing, or a picture of it in a size and a colour of its own: many of those weigh no more than one. */
export type Decoration = Art | PictureSource;

export const decorationAt = (decoration: Decoration, position: { x: number; y: number }): PictureSource =>
  'part' in decoration ? { ...decoration, ...position } : picture(decoration, position);
