import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import { darker, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box, fineline, groundShadow, outlined } from '../shapes.ts';

/**
 * A board beside the path with a picture that shows what to do. The paper is 176 × 112, with its middle at (0, -126).
 */
export function hintBoard({ wood }: Palette, ...contents: readonly (Art | string)[]): Art {
  const drawPost = (x: number) => box(x, -80, 14, 84, 4, darker(wood, 0.14), outlined);
  const posts = drawPost(-69) + drawPost(55);
  const board = box(-98, -192, 196, 132, 14, lighter(wood, 0.14), outlined);
  const paper = box(-88, -182, 176, 112, 8, '#fff3d6', fineline);
  const picture = contents.map((part) => (typeof part === 'string' ? part : part.svg)).join('');
  return artAt(-104, -200, 208, 212, groundShadow(80, 9) + posts + board + paper + picture);
}
