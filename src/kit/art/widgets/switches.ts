/*
 * Draws the two states of a check box and of an on/off switch as strings of shapes, which `art`
 * receives together with the size. Shapes that come later in a string cover earlier ones, so
 * borders and shadows come first. Each call draws one state only; nothing is kept between calls.
 */
import type { Art } from '../Art.ts';
import { art } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, darkerShade, lighter, mix } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { verticalGradientBetween } from '../paint.ts';
import type { Fill } from '../shapes.ts';
import { box, disc, line } from '../shapes.ts';

const SWITCHED_ON_COLOR = '#55c04a';

/** A box that is green with a check mark, or empty. */
export function checkBoxFace(palette: Palette, size: number, isOn: boolean): Art {
  // With size 48 and roundness 0, the radius is 6.72, and 13.44 with roundness 1. It must stay
  // above the 3 px that the inner box subtracts.
  const r = size * (0.14 + 0.14 * palette.roundness);
  return art(size, size, isOn ? drawCheckedBox(size, r) : drawEmptyBox(size, r, palette));
}

function drawCheckedBox(size: number, r: number): string {
  const green = verticalGradientBetween(0, size, lighter(SWITCHED_ON_COLOR, 0.25), SWITCHED_ON_COLOR);
  const greenBox = drawBoxWithBorder(size, r, green, darkerShade(SWITCHED_ON_COLOR));
  // The check mark is drawn for a box of 48 px.
  const unit = size / 48;
  // At size 24, `unit` is 0.5, so the line runs from (6, 12.5) through (10.5, 17) to (18.5, 7.5).
  const checkPath = `M${12 * unit} ${25 * unit} L${21 * unit} ${34 * unit} L${37 * unit} ${15 * unit}`;
  const checkMark = line(checkPath, '#ffffff', 7 * unit);
  return greenBox + checkMark;
}

function drawEmptyBox(size: number, r: number, { frame, ink, card }: Palette): string {
  const borderColor = mix(frame, ink, 0.25);
  const emptyBox = drawBoxWithBorder(size, r, mix(card, borderColor, 0.12), borderColor);
  const shadowInside = box(3, 3, size - 6, 4, 2, mix(card, borderColor, 0.35));
  return emptyBox + shadowInside;
}

/** Draws a square with a border of 3 px. */
function drawBoxWithBorder(size: number, r: number, fill: Fill, borderColor: Color): string {
  const border = box(0, 0, size, size, r, borderColor);
  const inside = box(3, 3, size - 6, size - 6, r - 3, fill);
  return border + inside;
}

/** An on/off switch, almost twice as wide as high. */
export function switchFace(palette: Palette, height: number, isOn: boolean): Art {
  const width = height * 1.9;
  const r = height / 2;
  const color = isOn ? SWITCHED_ON_COLOR : mix(palette.paper, palette.frame, 0.55);
  const rim = box(0, 0, width, height, r, darker(color, 0.26));
  // The radius is half the track's height, so its ends stay semicircles. The rim shows 4 px above
  // and 2 px below.
  const track = box(2, 4, width - 4, height - 6, r - 3, color);

  // For height 40, the width is 76 and the knob's centre is at x 56 or 20.
  const knobX = isOn ? width - r : r;
  const knobRadius = r - 4;
  const knobShadow = disc(knobX, r + 1.5, knobRadius, darker(color, 0.4));
  const knobColor = verticalGradientBetween(3, height - 6, '#ffffff', '#e4e9ee');
  const knob = disc(knobX, r - 0.5, knobRadius, knobColor);
  return art(width, height, rim + track + knobShadow + knob);
}
