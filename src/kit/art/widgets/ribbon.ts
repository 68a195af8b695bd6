import type { Art } from '../Art.ts';
import { nineSlice, sideEdges } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, darkerShade, faded, lighter } from '../color.ts';
import { lerp } from '../lerp.ts';
import { verticalGradientBetween } from '../paint.ts';
import { box, path } from '../shapes.ts';

export const RIBBON_HEIGHT = 84;
const RIBBON_WIDTH = 176;
const STRETCHED_MIDDLE_PX = 28;
/** The inner ends of both tails lie behind the front part. */
const LEFT_TAIL_END_X = 56;
const RIGHT_TAIL_END_X = 120;

/** The ribbon behind a title: a front part between two tails. Its middle stretches. */
export function ribbon(color: Color, roundness: number): Art {
  const leftTail = drawRibbonTail(0, LEFT_TAIL_END_X, darker(color, 0.2));
  const leftFold = path(`M${LEFT_TAIL_END_X} 82 V72 h-16z`, darker(color, 0.5));
  const rightTail = drawRibbonTail(RIBBON_WIDTH, RIGHT_TAIL_END_X, darker(color, 0.2));
  const rightFold = path(`M${RIGHT_TAIL_END_X} 82 V72 h16z`, darker(color, 0.5));
  const front = drawRibbonFront(color, 6 + 12 * roundness);
  const svg = leftTail + leftFold + rightTail + rightFold + front;
  const fixedEdge = (RIBBON_WIDTH - STRETCHED_MIDDLE_PX) / 2;
  return nineSlice(RIBBON_WIDTH, RIBBON_HEIGHT, svg, sideEdges(fixedEdge));
}

/** Draws one end of the ribbon, with a notch at `outerX`. The front part covers its inner end. */
function drawRibbonTail(outerX: number, innerX: number, color: Color): string {
  const notchX = lerp(outerX, innerX, 0.58);
  const tail = path(`M${outerX} 18 H${innerX} V82 H${outerX} L${notchX} 50z`, color);
  // The notch makes the lower side of the light edge a little shorter.
  const lowerEndX = lerp(outerX, notchX, 0.12);
  const lightEdge = path(`M${outerX} 18 H${innerX} V22 H${lowerEndX}z`, lighter(color, 0.18));
  return tail + lightEdge;
}

/** Draws the front part, which is 40 px away from both ends of the ribbon. */
function drawRibbonFront(color: Color, r: number): string {
  const lowerEdge = box(40, 2, 96, 74, r, darkerShade(color));
  const rim = box(40, 0, 96, 71, r, color);
  const faceColor = verticalGradientBetween(4, 66, lighter(color, 0.26), color);
  const face = box(44, 4, 88, 62, r - 4, faceColor);
  const shine = box(48, 7, 80, 5, 2.5, faded('#ffffff', 0.4));
  return lowerEdge + rim + face + shine;
}
