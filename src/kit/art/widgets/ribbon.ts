import type { Art } from '../Art.ts';
import { nineSlice, sideEdges } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, darkerShade, faded, lighter } from '../color.ts';
import { verticalGradientBetween } from '../paint.ts';
import { box, path } from '../shapes.ts';

export const RIBBON_HEIGHT = 84;

/**
 * The ribbon behind a title; its middle stretches. The front part is 40 px narrower on each side than the whole ribbon.
 */
export function ribbon(color: Color, roundness: number): Art {
  const width = 176;
  const [left, right] = [40, width - 40];
  const tailColor = darker(color, 0.2);
  const drawTail = (outerX: number, innerX: number) => {
    const notchX = outerX + (innerX - outerX) * 0.58;
    return (
      path(`M${outerX} 18 H${innerX} V82 H${outerX} L${notchX} 50z`, tailColor) +
      path(`M${outerX} 18 H${innerX} V22 H${outerX + (notchX - outerX) * 0.12}z`, lighter(tailColor, 0.18)) +
      path(`M${innerX} 82 V72 h${innerX > outerX ? -16 : 16}z`, darker(color, 0.5))
    );
  };
  const r = 6 + 12 * roundness;
  return nineSlice(
    width,
    RIBBON_HEIGHT,
    drawTail(0, left + 16) +
      drawTail(width, right - 16) +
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
