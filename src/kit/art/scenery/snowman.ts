import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import { box, disc, groundShadow, line, OUTLINE, outlined, path } from '../shapes.ts';

export const snowman: Art = artAt(
  -56,
  -132,
  112,
  140,
  groundShadow(40, 8) +
    line('M-26 -60 L-50 -78 M26 -60 L50 -80', '#8a5a36', 6) +
    disc(0, -28, 32, '#ffffff', outlined) +
    disc(0, -76, 24, '#ffffff', outlined) +
    path('M-24 -58 Q0 -44 24 -58 L22 -48 Q0 -34 -22 -48z', '#e8483f', outlined) +
    box(-20, -102, 40, 8, 3, '#39445c', outlined) +
    box(-13, -124, 26, 24, 4, '#39445c', outlined) +
    disc(-8, -80, 3.4, OUTLINE) +
    disc(10, -80, 3.4, OUTLINE) +
    path('M2 -74 L24 -69 L2 -66z', '#ff8a2b') +
    disc(0, -34, 3.4, OUTLINE) +
    disc(0, -20, 3.4, OUTLINE),
);
