import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box, fineline, groundShadow, outlined } from '../shapes.ts';

const [BOARD_WIDTH_PX, BOARD_HEIGHT_PX] = [196, 132];
const PAPER_COLOR: Color = '#fff3d6';

/**
 * A board beside the path with a picture that shows what to do. The paper is 176 × 112, with its middle at (0, -126).
 */
export function hintBoard({ wood }: Palette, ...contents: readonly (Art | string)[]): Art {
  const drawPost = (x: number) => box(x - 7, -80, 14, 84, 4, darker(wood, 0.14), outlined);
  const contentSvg = contents.map((part) => (typeof part === 'string' ? part : part.svg)).join('');
  return artAt(
    -BOARD_WIDTH_PX / 2 - 6,
    -200,
    BOARD_WIDTH_PX + 12,
    212,
    groundShadow(80, 9) +
      drawPost(-62) +
      drawPost(62) +
      box(-BOARD_WIDTH_PX / 2, -192, BOARD_WIDTH_PX, BOARD_HEIGHT_PX, 14, lighter(wood, 0.14), outlined) +
      box(
        -BOARD_WIDTH_PX / 2 + 10,
        -182,
        BOARD_WIDTH_PX - 20,
        BOARD_HEIGHT_PX - 20,
        8,
        PAPER_COLOR,
        fineline,
      ) +
      contentSvg,
  );
}
