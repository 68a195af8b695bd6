import type { Chance, Color, Palette } from '#kit';
import {
  BACKDROP_WIDTH,
  box,
  darker,
  faded,
  figureArt,
  lilyPad,
  line,
  moved,
  path,
  person,
  times,
} from '#kit';
import { roles } from '../roles.ts';
import { SHORE } from './water.ts';

export const reeds = (chance: Chance, x: number, y: number, size: number, color: Color): string =>
  moved(
    x,
    y,
    times(9, (i) => {
      const [foot, lean, height] = [i * 9 - 36, chance.between(-14, 22), chance.between(54, 104)];
      return (
        line(
          `M${foot} 6 Q${foot} ${-height / 2} ${foot + lean} ${-height}`,
          darker(color, 0.1 + (i % 3) * 0.08),
          4,
        ) + (i % 2 ? '' : moved(foot + lean, -height, box(-4, -16, 8, 24, 4, '#7a4a34'), lean / 2))
      );
    }),
    0,
    size,
  );

/** Others who could not go home either. */
export const angler = (role: string, x: number, y: number, size: number, looksLeft = false): string => {
  const look = { ...roles[role]!.look, held: 'rod' } as const;
  const drawn = moved(x, y, figureArt(person({ carries: 'tool' }), look, { move: 'wait' }).svg, 0, size);
  return looksLeft ? `<g transform="translate(${x * 2} 0) scale(-1 1)">${drawn}</g>` : drawn;
};

export const pads = (p: Palette, chance: Chance, count: number, blossoms: number): string =>
  times(count, (i) => {
    const near = (i + 0.5) / count;
    const [x, y] = [chance.between(560, 1560), SHORE + 26 + near * 190];
    const size = 0.45 + near * 0.6;
    return (
      moved(x, y, lilyPad(p, i).svg, 0, size) +
      (i % Math.round(count / blossoms) ? '' : moved(x + 4, y - 2, lotus, 0, size))
    );
  });

const petal = (turn: number, color: Color) =>
  moved(0, 0, path('M0 0 Q-13 -20 0 -36 Q13 -20 0 0z', color), turn);
const lotus =
  petal(-58, '#f08aac') +
  petal(58, '#f08aac') +
  petal(-30, '#ffb3ca') +
  petal(30, '#ffb3ca') +
  petal(0, '#ffd6e2');

/** Four storeys with lit windows. */
export const pagoda =
  times(4, (i) => {
    const [half, y] = [46 - i * 9, -i * 42];
    return (
      box(-half + 12, y - 34, half * 2 - 24, 36, 2, '#8c4a4a') +
      times(3, (k) => box((k - 1) * (half - 18) * 0.6 - 5, y - 26, 10, 17, 4, '#ffdf8a')) +
      path(
        `M${-half - 12} ${y - 30} Q${-half + 6} ${y - 34} ${-half + 16} ${y - 52} H${half - 16} Q${half - 6} ${y - 34} ${half + 12} ${y - 30}z`,
        '#4a4268',
      )
    );
  }) + line('M0 -176 V-204', '#4a4268', 7);

export const bank = (color: Color, rise = 12): string =>
  path(
    `M0 ${SHORE + 6} V${SHORE - rise} Q400 ${SHORE - rise - 12} 800 ${SHORE - rise} T1600 ${SHORE - rise - 4} V${SHORE + 6}z`,
    color,
  ) + box(0, SHORE + 2, BACKDROP_WIDTH, 6, 3, faded(darker(color, 0.4), 0.5));
