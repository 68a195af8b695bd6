import type { Color } from './color.ts';
import { darker, lighter } from './color.ts';
import { roundToTenth } from './roundToTenth.ts';
import { disc, line, OUTLINE, OUTLINE_WIDTH } from './shapes.ts';

/** One of the circles that form a treetop, a bush, a cloud or a puff of smoke. */
export type Circle = readonly [x: number, y: number, r: number];

interface MergedCirclesStyle {
  /** Width of the outline around the whole shape. Use 0 for distant objects. */
  readonly outlineWidth?: number;
  readonly shadeColor?: Color;
  readonly highlightColor?: Color;
}

/** Draws overlapping circles as one rounded shape, with light from above and a darker lower edge. */
export function mergedCircles(
  circles: readonly Circle[],
  color: Color,
  style: MergedCirclesStyle = {},
): string {
  const {
    outlineWidth = OUTLINE_WIDTH,
    shadeColor = darker(color, 0.2),
    highlightColor = lighter(color, 0.26),
  } = style;
  const darkCircles =
    outlineWidth > 0
      ? drawOutlinedCircles(circles, shadeColor, outlineWidth)
      : drawCircles(circles, shadeColor);
  // These are smaller and higher, so the lower edges of the dark ones stay visible.
  const smallerCircles = circles.map(([x, y, r]): Circle => [x, y - r * 0.12, r * 0.82]);
  const litCircles = drawCircles(smallerCircles, color);
  const highlights = circles.map((circle) => drawHighlight(circle, highlightColor)).join('');
  return darkCircles + litCircles + highlights;
}

/** Draws circles with one outline around all of them. The middle of the outline is 1 px outside the circles. */
function drawOutlinedCircles(circles: readonly Circle[], color: Color, outlineWidth: number): string {
  const enlarged = (px: number) => circles.map(([x, y, r]): Circle => [x, y, r + px]);
  const outerEdge = 1 + outlineWidth / 2;
  const innerEdge = 1 - outlineWidth / 2;
  return drawCircles(enlarged(outerEdge), OUTLINE) + drawCircles(enlarged(innerEdge), color);
}

const drawCircles = (circles: readonly Circle[], color: Color): string =>
  circles.map(([x, y, r]) => disc(x, roundToTenth(y), roundToTenth(r), color)).join('');

/** Draws an arc at the upper left of a circle. */
function drawHighlight([x, y, r]: Circle, color: Color): string {
  const start = `${roundToTenth(x - r * 0.56)} ${roundToTenth(y - r * 0.28)}`;
  const end = `${roundToTenth(x - r * 0.1)} ${roundToTenth(y - r * 0.64)}`;
  const radius = roundToTenth(r * 0.62);
  return line(`M${start} A${radius} ${radius} 0 0 1 ${end}`, color, roundToTenth(r * 0.17));
}
