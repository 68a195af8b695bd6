import type { Art } from '../art/Art.ts';
import type { PictureSource } from '../describe.ts';
import { picture } from '../describe.ts';

type CoverOptions = Omit<PictureSource, 'part' | 'art' | 'x' | 'y' | 'width' | 'height' | 'anchor'>;

/** Stretches a nine-slice picture over an area. A shadow that belongs to the picture extends beyond the area. */
export function cover(
  art: Art,
  x: number,
  y: number,
  width: number,
  height: number,
  options: CoverOptions = {},
): PictureSource {
  return picture(art, {
    anchor: [0, 0],
    x: x + art.x,
    y: y + art.y,
    width: width - 2 * art.x,
    height: height - 2 * art.y,
    ...options,
  });
}
