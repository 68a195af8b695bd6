import type { Art, PartSource } from '#kit';
import {
  artAt,
  at,
  box,
  compose,
  disc,
  drawFish,
  fineline,
  fishOutlines,
  line,
  OUTLINE,
  oval,
  picture,
  rope,
  scaled,
  times,
} from '#kit';

// What those who fish have left on the landing place, flat enough to walk over.

const fish = drawFish(fishOutlines.bream, 58, { color: '#9fb8c4', belly: '#f4f8f8' });
/** Fish in the sun. */
const mat: Art = compose(
  artAt(
    -92,
    -48,
    184,
    96,
    box(-86, -42, 172, 84, 8, '#ecd49a', fineline) +
      line('M-82 -24 h164 M-82 -8 h164 M-82 8 h164 M-82 24 h164', '#d3b271', 3) +
      line('M-44 -41 v82 M44 -41 v82', '#b98f52', 4),
  ),
  ...[-54, 0, 54].map((x, i) => at(x, i % 2 ? 12 : -12, fish)),
);

const MESHES = 7;
/** Spread to dry, with its floats along one edge. */
const net: Art = artAt(
  -100,
  -46,
  200,
  96,
  oval(0, 6, 90, 34, OUTLINE, ' opacity=".08"') +
    times(MESHES, (i) => line(`M${-84 + i * 24} -30 l26 66 M${-58 + i * 24} -30 l-26 66`, '#f4f1e4', 2.5)) +
    line('M-72 36 Q0 46 84 36', '#f4f1e4', 3) +
    line('M-90 -28 Q0 -42 94 -28', '#f4f1e4', 4) +
    times(5, (i) => disc(-84 + i * 42, -31 - (i % 4 ? 5 : 0), 7, '#f0604a', fineline)),
);

const coil = scaled(1.2, rope);

export const tackle: readonly PartSource[] = [
  picture(mat, { x: 1236, y: 590 }),
  picture(coil, { x: 1180, y: 350 }),
  picture(net, { x: 1270, y: 880 }),
  picture(coil, { x: 1400, y: 740 }),
];
