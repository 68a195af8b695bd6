import type { Art } from '../Art.ts';
import { nineSlice, sideEdges } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, darkerShade, faded, lighter } from '../color.ts';
import { verticalGradientBetween } from '../paint.ts';
import { box, path } from '../shapes.ts';
import { boxIn } from './boxIn.ts';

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

  const leftTail = drawTail(0, left + HIDDEN_TAIL_PX, color);
  const rightTail = drawTail(width, right - HIDDEN_TAIL_PX, color);
  const lowerEdge = box(left, 2, frontWidth, 74, r, darkerShade(color));
  const rimBox = { x: left, width: frontWidth, height: 71, r };
  const rim = boxIn(rimBox, color);
  const faceColor = verticalGradientBetween(4, 66, lighter(color, 0.26), color);
  const face = boxIn(rimBox, faceColor, { sides: 4, top: 4, bottom: 5 });
  const shine = box(left + 8, 7, frontWidth - 16, 5, 2.5, faded('#ffffff', 0.4));
  const front = lowerEdge + rim + face + shine;
  return nineSlice(width, RIBBON_HEIGHT, leftTail + rightTail + front, sideEdges(74));
}

/** Draws one end of the ribbon, with a notch at `outerX`. Its inner end is behind the front part. */
function drawTail(outerX: number, innerX: number, color: Color): string {
  const tailColor = darker(color, 0.2);
  const notchX = outerX + (innerX - outerX) * 0.58;
  const tail = path(`M${outerX} 18 H${innerX} V82 H${outerX} L${notchX} 50z`, tailColor);
  // 4 px further down, the slanted end of the tail is already a little nearer to the notch.
  const lightEdgeX = outerX + (notchX - outerX) * 0.12;
  const lightEdge = path(`M${outerX} 18 H${innerX} V22 H${lightEdgeX}z`, lighter(tailColor, 0.18));
  // Where the ribbon is folded back, a dark triangle is visible below the front part.
  const outwards = Math.sign(outerX - innerX);
  const fold = path(`M${innerX} 82 V72 h${outwards * HIDDEN_TAIL_PX}z`, darker(color, 0.5));
  return tail + lightEdge + fold;
}
