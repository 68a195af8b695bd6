import type { Art } from '../Art.ts';
import { nineSlice, sideEdges } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, darkerShade, faded, lighter } from '../color.ts';
import { verticalGradientBetween } from '../paint.ts';
import { box, path } from '../shapes.ts';

export const RIBBON_HEIGHT = 84;

/** A title's ribbon; its middle stretches. The plate is 40 px narrower at each end than the whole. */
export function ribbon(color: Color, round: number): Art {
  const width = 176;
  const [left, right] = [40, width - 40];
  const tail = darker(color, 0.2);
  const end = (x: number, to: number) => {
    const notch = x + (to - x) * 0.58;
    return (
      path(`M${x} 18 H${to} V82 H${x} L${notch} 50z`, tail) +
      path(`M${x} 18 H${to} V22 H${x + (notch - x) * 0.12}z`, lighter(tail, 0.18)) +
      path(`M${to} 82 V72 h${to > x ? -16 : 16}z`, darker(color, 0.5))
    );
  };
  const r = 6 + 12 * round;
  return nineSlice(
    width,
    RIBBON_HEIGHT,
    end(0, left + 16) +
      end(width, right - 16) +
      box(left, 2, right - left, 74, r, darkerShade(color)) +
      box(left, 0, right - left, 71, r, color) +
      box(
        left + 4,
        4,
        right - left - 8,
        62,
        r - 4,
        verticalGradientBetween(4, 66, lighter(color, 0.26), color),
      ) +
      box(left + 8, 7, right - left - 16, 5, 2.5, faded('#ffffff', 0.4)),
    sideEdges(74),
  );
}
