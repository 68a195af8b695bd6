import type { Art } from '../Art.ts';
import { nineSlice, sideEdges } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, darkerShade, faded, lighter } from '../color.ts';
import { verticalGradientBetween } from '../paint.ts';
import { box, path } from '../shapes.ts';

export const RIBBON_HEIGHT = 84;

/** Length of the part of each tail that is hidden behind the front part. */
const HIDDEN_TAIL_PX = 16;

/**
 * The ribbon behind a title; its middle stretches. The front part is 40 px narrower on each side than the whole ribbon.
 */
export function ribbon(color: Color, roundness: number): Art {
  const width = 176;
  const [left, right] = [40, width - 40];
  const frontWidth = right - left;
  const r = 6 + 12 * roundness;
  const faceColor = verticalGradientBetween(4, 66, lighter(color, 0.26), color);

  const leftTail = drawTail(0, left + HIDDEN_TAIL_PX, color);
  const rightTail = drawTail(width, right - HIDDEN_TAIL_PX, color);
  const lowerEdge = box(left, 2, frontWidth, 74, r, darkerShade(color));
  const rim = box(left, 0, frontWidth, 71, r, color);
  const face = box(left + 4, 4, frontWidth - 8, 62, r - 4, faceColor);
  const shine = box(left + 8, 7, frontWidth - 16, 5, 2.5, faded('#ffffff', 0.4));
  const front = lowerEdge + rim + face + shine;
  return nineSlice(width, RIBBON_HEIGHT, leftTail + rightTail + front, sideEdges(74));
}

/** Draws one end of the ribbon, with a notch at `outerX`. Its inner end is behind the front part. */
function drawTail(outerX: number, innerX: number, color: Color): string {
  const tailColor = darker(color, 0.2);
  const notchX = outerX + (innerX - outerX) * 0.58;
  const lightEdgeX = outerX + (notchX - outerX) * 0.12;
  const outwards = Math.sign(outerX - innerX);
  const tail = path(`M${outerX} 18 H${innerX} V82 H${outerX} L${notchX} 50z`, tailColor);
  const lightEdge = path(`M${outerX} 18 H${innerX} V22 H${lightEdgeX}z`, lighter(tailColor, 0.18));
  const fold = path(`M${innerX} 82 V72 h${outwards * HIDDEN_TAIL_PX}z`, darker(color, 0.5));
  return tail + lightEdge + fold;
}
