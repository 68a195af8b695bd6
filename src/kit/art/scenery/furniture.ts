import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box, disc, fineline, groundShadow, line, outlined, path, times } from '../shapes.ts';
import { slab } from '../slab.ts';

export function table({ wood }: Palette, width = 150): Art {
  const halfWidth = width / 2;
  const drawLeg = (x: number) => box(x, -52, 13, 54, 3, darker(wood, 0.2), outlined);
  return artAt(
    -halfWidth - 4,
    -74,
    width + 8,
    84,
    groundShadow(halfWidth, 9) +
      drawLeg(-halfWidth + 12) +
      drawLeg(halfWidth - 25) +
      box(-halfWidth + 6, -52, width - 12, 14, 2, darker(wood, 0.3), outlined) +
      slab(-halfWidth, -70, width, 22, 6, lighter(wood, 0.16)),
  );
}

/** A laboratory bench with flasks and test tubes. */
export function labBench({ stone, main }: Palette): Art {
  const steelColor = lighter(stone, 0.1);
  const drawFlask = (x: number, color: Color) =>
    path(
      `M${x - 6} -122 V-104 L${x - 20} -79 Q${x - 20} -74 ${x - 15} -74 H${x + 15} Q${x + 20} -74 ${x + 20} -79 L${x + 6} -104 V-122z`,
      '#e8f6fa',
      outlined,
    ) +
    path(
      `M${x - 11} -93 H${x + 11} L${x + 17.5} -79 Q${x + 17} -76.5 ${x + 14} -76.5 H${x - 14} Q${x - 17} -76.5 ${x - 17.5} -79z`,
      color,
    ) +
    disc(x - 3, -86, 2.6, '#ffffff', ' opacity=".8"') +
    disc(x + 5, -82, 2, '#ffffff', ' opacity=".8"') +
    box(x - 9, -126, 18, 6, 3, '#e8f6fa', fineline);
  const drawTestTube = (x: number, color: Color) =>
    box(x, -108, 11, 32, 5, '#e8f6fa', fineline) + box(x + 2, -94, 7, 16, 3.5, color);
  const drawCupboard = (x: number) =>
    box(x, -44, 58, 38, 4, lighter(steelColor, 0.3), fineline) + line(`M${x + 22} -34 h14`, '#5e7d92', 5);
  return artAt(
    -104,
    -132,
    208,
    144,
    groundShadow(100, 10) +
      slab(-94, -56, 188, 58, 5, steelColor) +
      drawCupboard(-86) +
      drawCupboard(-29) +
      drawCupboard(28) +
      drawFlask(-56, '#6be36b') +
      drawFlask(56, '#ff8fc0') +
      drawTestTube(-18, '#58b7ff') +
      drawTestTube(-3, '#ffc83d') +
      drawTestTube(12, '#c48bf0') +
      box(-24, -88, 54, 7, 3, darker(main, 0.1), fineline) +
      slab(-100, -74, 200, 20, 6, lighter(steelColor, 0.5)),
  );
}

export function bookshelf({ wood }: Palette): Art {
  const bookColors: Color[] = ['#e8503f', '#3f8cff', '#55c04a', '#ffc83d', '#b56cf2', '#e88f4a', '#2fb5a8'];
  const drawBooks = (y: number, firstColor: number) =>
    times(7, (i) => {
      const height = 30 - ((i * 7 + firstColor * 3) % 9);
      return box(
        -42 + i * 12,
        y - height,
        11,
        height,
        2,
        bookColors[(i + firstColor) % bookColors.length]!,
        fineline,
      );
    });
  return artAt(
    -58,
    -158,
    116,
    168,
    groundShadow(54, 9) +
      slab(-52, -152, 104, 154, 6, lighter(wood, 0.1)) +
      [-100, -54, -8]
        .map((y, i) => box(-44, y - 38, 88, 38, 2, darker(wood, 0.45)) + drawBooks(y, i * 2))
        .join(''),
  );
}

export function bed({ wood, secondary }: Palette): Art {
  return artAt(
    -88,
    -76,
    176,
    88,
    groundShadow(82, 9) +
      box(-82, -70, 14, 72, 5, wood, outlined) +
      box(68, -44, 14, 46, 5, wood, outlined) +
      slab(-72, -26, 144, 20, 4, lighter(wood, 0.14)) +
      box(-70, -42, 142, 20, 8, '#ffffff', outlined) +
      path('M-20 -44 H66 Q74 -44 74 -34 V-18 H-26 Q-30 -36 -20 -44z', secondary, outlined) +
      line('M-10 -36 H52', lighter(secondary, 0.45), 5) +
      box(-66, -56, 40, 18, 8, '#fff6e0', outlined),
  );
}
