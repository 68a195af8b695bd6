import type { Art } from '../Art.ts';
import { art, nineSlice, sideEdges } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, darkerShade, faded, lighter, mix } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { verticalGradientBetween } from '../paint.ts';
import { box, disc } from '../shapes.ts';

/** Colours of progress bars by what they show. */
export const barColors = {
  hp: '#6be36b',
  enemy: '#ff5a4d',
  mp: '#58b7ff',
  xp: '#ffc83d',
  shield: '#a9c4e0',
} as const satisfies Record<string, Color>;

export type BarKind = keyof typeof barColors;

/** Length of the straight part between the round ends. Its middle is stretched to the width of the bar. */
const STRAIGHT_PART_PX = 8;

/** The dark track of a progress bar. */
export function barTrack(backgroundColor: Color, height: number): Art {
  const r = height / 2;
  const width = height + STRAIGHT_PART_PX;
  const track = box(0, 0, width, height, r, faded(darker(backgroundColor, 0.45), 0.85));
  const isTooThinForGloss = height <= 15;
  if (isTooThinForGloss) return nineSlice(width, height, track, sideEdges(r + 2));
  const gloss = box(2, height * 0.55, width - 4, height * 0.45 - 2, r * 0.4, faded('#ffffff', 0.07));
  return nineSlice(width, height, track + gloss, sideEdges(r + 2));
}

/** The track of a progress bar on a panel. */
export function lightBarTrack(palette: Palette, height: number): Art {
  const r = height / 2;
  const width = height + STRAIGHT_PART_PX;
  const rim = box(0, 0, width, height, r, mix(palette.paper, palette.frame, 0.62));
  const track = box(2, 3, width - 4, height - 5, r - 2.5, mix(palette.paper, palette.frame, 0.36));
  return nineSlice(width, height, rim + track, sideEdges(r + 2));
}

/** The filled part of a progress bar. */
export function barFill(color: Color, height: number): Art {
  const r = height / 2;
  const width = height + STRAIGHT_PART_PX;
  const lowerEdge = box(0, 0, width, height, r, darkerShade(color));
  const lowerEdgeHeight = Math.min(2.5, height * 0.14);
  const faceColor = verticalGradientBetween(0, height, lighter(color, 0.28), color);
  const face = box(0, 0, width, height - lowerEdgeHeight, r, faceColor);
  const gloss = drawBarGloss(width, height);
  return nineSlice(width, height, lowerEdge + face + gloss, sideEdges(r + 2));
}

/** Draws a light stripe with round ends in the upper half of a bar. */
function drawBarGloss(barWidth: number, barHeight: number): string {
  const x = (barHeight / 2) * 0.7;
  const width = barWidth - 2 * x;
  const height = barHeight * 0.24;
  return box(x, barHeight * 0.16, width, height, height / 2, faded('#ffffff', 0.5));
}

/** The white knob of a slider, with a coloured centre. */
export function sliderKnob(color: Color, size: number): Art {
  const r = size / 2;
  const centerColor = verticalGradientBetween(r * 0.4, r * 1.5, lighter(color, 0.25), color);
  const lowerEdge = disc(r, r + 1, r - 1, darkerShade(color));
  const whiteKnob = disc(r, r - 1, r - 1, '#ffffff');
  const center = disc(r, r - 1, r * 0.56, centerColor);
  return art(size, size, lowerEdge + whiteKnob + center);
}
