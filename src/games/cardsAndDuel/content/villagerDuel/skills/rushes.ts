import type { Art, Color } from '#kit';
import { artAt, at, compose, faded, fineline, icon, path, picture, turned } from '#kit';
import { skill } from './skill.ts';

// These go with somebody who rushes to the right: the front of it lies before his body, the rest trails behind.

const SIZE = 110;

const rush = (id: number, what: Art) => skill(id, SIZE, SIZE, [picture(what, { x: SIZE / 2, y: SIZE / 2 })]);

/** Thin at their ends, behind his back. */
const streaks = (color: Color): Art =>
  artAt(
    -190,
    -52,
    160,
    104,
    [-40, -14, 14, 40]
      .map((y, i) => {
        const from = i % 2 ? -186 : -150;
        return path(`M${from} ${y} L-36 ${y - 8} L-36 ${y + 8}z`, faded(color, 0.85));
      })
      .join(''),
  );

/** A wave that he pushes before him. */
const front = (color: Color, core: Color): Art =>
  artAt(
    40,
    -72,
    62,
    144,
    path('M46 -70 Q116 0 46 70 Q76 0 46 -70z', faded(color, 0.9)) +
      path('M54 -52 Q104 0 54 52 Q80 0 54 -52z', core),
  );

/** One point for each tine. */
const tines = artAt(
  40,
  -44,
  92,
  88,
  [-28, 28, 0]
    .map((y) => {
      const tip = y ? 104 : 126;
      return (
        path(`M48 ${y - 11} L${tip} ${y} L48 ${y + 11} L62 ${y}z`, '#ffc83d', fineline) +
        path(`M64 ${y - 4} L${tip - 16} ${y} L64 ${y + 4}z`, '#ffffff')
      );
    })
    .join(''),
);

const flame = turned(-90, icon('noto:fire', 62, { outline: false }));
const flames = compose(
  ...[
    [-150, -18],
    [-112, 14],
    [-84, -26],
    [-64, 22],
  ].map(([x = 0, y = 0]) => at(x - flame.width / 2 - flame.x, y - flame.height / 2 - flame.y, flame)),
);

export const rushes = [
  rush(7, compose(streaks('#f2a12e'), tines)),
  rush(12, compose(flames, front('#ff8a2b', '#ffe08a'))),
  rush(14, compose(streaks('#58b0f0'), front('#3aa0f0', '#e6f6ff'))),
];
