import { box, disc, line, OUTLINE, outlineStroke, path } from '../../art/shapes.ts';
import { namesOf } from '../namesOf.ts';
import { lineWithOutline } from '../shadedPath.ts';

const lensOutline = outlineStroke(3.5);

const glassesSvg = {
  round:
    disc(18, -32, 12, '#dff6ff', ` fill-opacity=".35"${lensOutline}`) +
    disc(40, -32, 9.5, '#dff6ff', ` fill-opacity=".35"${lensOutline}`) +
    line('M6 -34 l-20 -3 M30 -34 h1', OUTLINE, 3.5),
  dark:
    path(
      'M4 -40 h26 v8 q-3 9 -13 9 q-11 0 -13 -9z M32 -40 h16 v8 q-2 9 -8 9 q-7 0 -8 -9z',
      OUTLINE,
      lensOutline,
    ) +
    line('M4 -38 l-18 -2 M10 -36 l8 0 M36 -36 l4 0', OUTLINE, 3.5) +
    line('M9 -35 l6 0 M35 -35 l4 0', '#ffffff', 2.5, 0.6),
  goggles:
    lineWithOutline('M-40 -44 L50 -38', '#7a5a3a', 5, 11) +
    box(4, -47, 26, 25, 10, '#8fe0ff', ` fill-opacity=".8"${outlineStroke(4)}`) +
    box(31, -46, 19, 24, 9, '#8fe0ff', ` fill-opacity=".8"${outlineStroke(4)}`) +
    line('M11 -41 l5 -1', '#ffffff', 4),
  patch:
    line('M-36 -58 L50 -46', OUTLINE, 4) + path('M29 -44 q10 -4 19 2 q0 18 -9 19 q-10 -2 -10 -21z', OUTLINE),
};

export type Glasses = keyof typeof glassesSvg;
export const glassesNames = namesOf(glassesSvg);

export const glasses = (kind: Glasses): string => glassesSvg[kind];
