import type { Art } from '../Art.ts';
import { art, nine, sides } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, faded, lighter, twin } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { downFrom } from '../paint.ts';
import { box, disc, line, path, starPath } from '../shapes.ts';
import { darkGlass } from './glass.ts';

/** The dark ground of a counter; the coin lies over its left end. */
export function pill(palette: Palette, height: number): Art {
  const r = height / 2;
  const width = height + 8;
  return nine(width, height, darkGlass(palette, width, height, r, 0.16), sides(r + 2));
}

/** Something new waits here. Long numbers stretch it. */
export function badge(size = 30): Art {
  const r = size / 2;
  const width = size + 8;
  return nine(
    width,
    size,
    box(0, 0, width, size, r, '#ffffff') +
      box(2.5, 2.5, width - 5, size - 5, r - 2.5, '#b3261e') +
      box(2.5, 2.5, width - 5, size - 7.5, r - 2.5, downFrom(0, size, '#ff7a68', '#ee3f36')),
    sides(r + 2),
  );
}

export function redDot(size = 20): Art {
  const r = size / 2;
  return art(
    size,
    size,
    disc(r, r, r, '#ffffff') + disc(r, r, r - 2.5, downFrom(0, size, '#ff7a68', '#e3352d')),
  );
}

/** Stars of a result; not yet earned, it is a hollow. */
export function star(size: number, earned: boolean): Art {
  const r = size / 2;
  const rim = size * 0.1;
  const around = (color: Color, width: number) =>
    ` stroke="${color}" stroke-width="${width}" stroke-linejoin="round"`;
  const [x, y] = [r, r * 1.06];
  const own = r * 0.84;
  return art(
    size,
    size,
    earned
      ? path(starPath(x, y + rim * 0.35, own), '#b8620c', around('#b8620c', rim)) +
          path(starPath(x, y, own), '#f39a1e', around('#f39a1e', rim)) +
          path(
            starPath(x, y, own * 0.93),
            downFrom(0, size, '#fff08a', '#ffc22e'),
            around('#ffd84a', rim * 0.3),
          ) +
          line(
            `M${x - own * 0.5} ${y - own * 0.18} L${x - own * 0.16} ${y - own * 0.23} L${x} ${y - own * 0.58}`,
            '#ffffff',
            size * 0.06,
            0.75,
          )
      : path(starPath(x, y, own), '#00000055', around('#00000055', rim)) +
          path(starPath(x, y + rim * 0.3, own * 0.9), '#ffffff22'),
  );
}

const medals = { gold: '#ffc531', silver: '#c3ced9', bronze: '#d98f55' } as const;
export type Medal = keyof typeof medals;

export function medal(kind: Medal, size: number): Art {
  const color = medals[kind];
  const unit = size / 64;
  return art(
    size,
    size,
    `<g transform="scale(${unit})">${
      path('M14 2 H28 L38 26 H24z', '#4f8fe6') +
      path('M50 2 H36 L26 26 H40z', '#e8503f') +
      path('M36 2 H50 L47 9 H33z', '#ff7a66') +
      disc(32, 42, 21, twin(color)) +
      disc(32, 40, 21, darker(color, 0.12)) +
      disc(32, 40, 17, downFrom(22, 58, lighter(color, 0.45), color)) +
      path(starPath(32, 41, 11), darker(color, 0.3)) +
      path(starPath(32, 40, 11), lighter(color, 0.72))
    }</g>`,
  );
}

/** The dots below pages that are leafed through; one is the page shown. */
export function pageDot(palette: Palette, size: number, here: boolean): Art {
  const r = size / 2;
  return art(
    size,
    size,
    disc(r, r, r, here ? twin(palette.main) : faded(palette.hud, 0.35)) +
      disc(r, r, r - 2.5, here ? lighter(palette.main, 0.2) : faded('#ffffff', 0.45)),
  );
}
