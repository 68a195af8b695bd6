import type { Art } from '../Art.ts';
import { art, nineSlice, sideEdges } from '../Art.ts';
import type { Palette } from '../Palette.ts';
import { verticalGradientBetween } from '../paint.ts';
import { box, line, path, starPath, stroke } from '../shapes.ts';
import { darkGlass } from './glass.ts';

/** The dark background of a counter. The coin covers its left end. */
export function counterBackground(palette: Palette, height: number): Art {
  const r = height / 2;
  const width = height + 8;
  return nineSlice(width, height, darkGlass(palette, width, height, r, 0.16), sideEdges(r + 2));
}

/** The red badge on a button that has something new. It stretches for long numbers. */
export function badge(size = 30): Art {
  const r = size / 2;
  const width = size + 8;
  return nineSlice(
    width,
    size,
    box(0, 0, width, size, r, '#ffffff') +
      box(2.5, 2.5, width - 5, size - 5, r - 2.5, '#b3261e') +
      box(2.5, 2.5, width - 5, size - 7.5, r - 2.5, verticalGradientBetween(0, size, '#ff7a68', '#ee3f36')),
    sideEdges(r + 2),
  );
}

/** A star for the result of a level. Stars that are not earned yet are dark. */
export function star(size: number, isEarned: boolean): Art {
  const r = size / 2;
  const outlineWidth = size * 0.1;
  const [x, y] = [r, r * 1.06];
  const starRadius = r * 0.84;
  return art(
    size,
    size,
    isEarned
      ? path(starPath(x, y + outlineWidth * 0.35, starRadius), '#b8620c', stroke('#b8620c', outlineWidth)) +
          path(starPath(x, y, starRadius), '#f39a1e', stroke('#f39a1e', outlineWidth)) +
          path(
            starPath(x, y, starRadius * 0.93),
            verticalGradientBetween(0, size, '#fff08a', '#ffc22e'),
            stroke('#ffd84a', outlineWidth * 0.3),
          ) +
          line(
            `M${x - starRadius * 0.5} ${y - starRadius * 0.18} L${x - starRadius * 0.16} ${y - starRadius * 0.23} L${x} ${y - starRadius * 0.58}`,
            '#ffffff',
            size * 0.06,
            0.75,
          )
      : path(starPath(x, y, starRadius), '#00000055', stroke('#00000055', outlineWidth)) +
          path(starPath(x, y + outlineWidth * 0.3, starRadius * 0.9), '#ffffff22'),
  );
}
