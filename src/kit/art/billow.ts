import type { Color } from './color.ts';
import { darker, lighter } from './color.ts';
import { roundToTenth } from './roundToTenth.ts';
import { disc, line, OUTLINE, OUTLINE_WIDTH } from './shapes.ts';

/** One of the circles that form a treetop, a bush, a cloud or a puff of smoke. */
export type Circle = readonly [x: number, y: number, r: number];

interface BillowStyle {
  /** Width of the outline around the whole shape. Use 0 for distant objects. */
  readonly outlineWidth?: number;
  readonly shadeColor?: Color;
  readonly highlightColor?: Color;
}

/** Draws overlapping circles as one rounded shape, with light from above and a darker lower edge. */
export function billow(circles: readonly Circle[], color: Color, style: BillowStyle = {}): string {
  const {
    outlineWidth = OUTLINE_WIDTH,
    shadeColor = darker(color, 0.2),
    highlightColor = lighter(color, 0.26),
  } = style;
  const drawCircles = (scale: number, extraRadius: number, liftShare: number, fillColor: Color) =>
    circles
      .map(([x, y, r]) =>
        disc(x, roundToTenth(y - r * liftShare), roundToTenth(r * scale + extraRadius), fillColor),
      )
      .join('');
  const drawHighlight = ([x, y, r]: Circle) => {
    const [left, right, radius] = [
      roundToTenth(x - r * 0.56),
      roundToTenth(x - r * 0.1),
      roundToTenth(r * 0.62),
    ];
    return line(
      `M${left} ${roundToTenth(y - r * 0.28)} A${radius} ${radius} 0 0 1 ${right} ${roundToTenth(y - r * 0.64)}`,
      highlightColor,
      roundToTenth(r * 0.17),
    );
  };
  return (
    (outlineWidth ? drawCircles(1, outlineWidth / 2 + 1, 0, OUTLINE) : '') +
    drawCircles(1, outlineWidth ? 1 - outlineWidth / 2 : 0, 0, shadeColor) +
    drawCircles(0.82, 0, 0.12, color) +
    circles.map(drawHighlight).join('')
  );
}
