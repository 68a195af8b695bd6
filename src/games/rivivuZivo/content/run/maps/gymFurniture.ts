import {
  artAt,
  box,
  darker,
  disc,
  fineline,
  groundShadow,
  lighter,
  line,
  outlined,
  oval,
  path,
  slab,
} from '#kit';
import { single } from './furniture.ts';

const BALLS = ['#ff8a3d', '#ffffff', '#ffd23c'] as const;

export const ballRack = single(
  artAt(
    -42,
    -92,
    84,
    100,
    groundShadow(40, 8) +
      box(-37, -84, 74, 86, 6, '#56697c', outlined) +
      [-62, -24]
        .map((y) =>
          BALLS.map(
            (color, i) =>
              disc(i * 23 - 23, y, 11, color, fineline) +
              line(`M${i * 23 - 31} ${y} h16`, darker(color, 0.35), 2.5),
          ).join(''),
        )
        .join('') +
      line('M-33 -44 h66', lighter('#56697c', 0.4), 6),
  ),
);

export const hoop = single(
  artAt(
    -42,
    -176,
    84,
    184,
    groundShadow(26, 7) +
      box(-5, -120, 10, 122, 3, '#5a6b7a', outlined) +
      slab(-20, -12, 40, 14, 5, '#3d6fb5') +
      box(-38, -170, 76, 56, 5, '#ffffff', outlined) +
      box(-15, -146, 30, 22, 2, 'none', fineline) +
      path('M-17 -118 L-10 -92 H10 L17 -118z', '#ffffff', `${fineline} opacity=".85"`) +
      oval(0, -118, 19, 6, 'none', ' stroke="#f0562e" stroke-width="6"'),
  ),
);

// ---- Out of doors, and below
