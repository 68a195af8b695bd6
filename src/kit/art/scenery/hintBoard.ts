import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box, fineline, groundShadow, outlined } from '../shapes.ts';

const [WIDTH, HEIGHT] = [196, 132];
const PAPER: Color = '#fff3d6';

/** A board beside the way that shows in a picture what to do. Its middle is at (0, -126), its paper 176 × 112. */
export function hintBoard({ wood }: Palette, ...picture: readonly (Art | string)[]): Art {
  const post = (x: number) => box(x - 7, -80, 14, 84, 4, darker(wood, 0.14), outlined);
  const inside = picture.map((part) => (typeof part === 'string' ? part : part.svg)).join('');
  return artAt(
    -WIDTH / 2 - 6,
    -200,
    WIDTH + 12,
    212,
    groundShadow(80, 9) +
      post(-62) +
      post(62) +
      box(-WIDTH / 2, -192, WIDTH, HEIGHT, 14, lighter(wood, 0.14), outlined) +
      box(-WIDTH / 2 + 10, -182, WIDTH - 20, HEIGHT - 20, 8, PAPER, fineline) +
      inside,
  );
}
