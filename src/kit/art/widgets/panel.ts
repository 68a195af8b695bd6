import type { Art } from '../Art.ts';
import { nineSlice } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, darkerShade, faded, lighter, mix } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { verticalGradientBetween } from '../paint.ts';
import { box, stroke, times } from '../shapes.ts';
import { darkGlass } from './glass.ts';

/** Width of a panel's shadow on each side. */
const SHADOW_PX = 30;
const FRAME_WIDTH_PX = 13;
/** Size of the part that is stretched in the middle of nine-slice pictures. */
const STRETCHED_MIDDLE_PX = 24;

/** The background of a window: a thick frame around paper, and a soft shadow. */
export function panel(palette: Palette): Art {
  const r = 14 + 22 * palette.round;
  const sliceEdge = r + 8;
  const size = sliceEdge * 2 + STRETCHED_MIDDLE_PX;

  const shadow = drawSoftShadow(size, r, darker(palette.hud, 0.35));
  const frame = drawFrame(size, r, palette.frame);
  const paper = drawPaper(size, r, sliceEdge, palette);

  const sizeWithShadow = size + SHADOW_PX * 2;
  const picture = nineSlice(sizeWithShadow, sizeWithShadow, shadow + frame + paper, sliceEdge + SHADOW_PX);
  return { ...picture, x: -SHADOW_PX, y: -SHADOW_PX };
}

/** Draws a soft shadow from faint layers of different sizes. It is strongest below. */
function drawSoftShadow(size: number, r: number, color: Color): string {
  return times(12, (i) => {
    const spread = 16 - i * 2;
    const layerSize = size + spread * 2;
    return box(-spread, 10 - spread, layerSize, layerSize, r + spread, faded(color, 0.038));
  });
}

/** Draws the frame of a panel as a filled block. The paper covers its middle. */
function drawFrame(size: number, r: number, color: Color): string {
  const lowerEdge = box(0, 0, size, size, r, darkerShade(color));
  const rim = box(0, 0, size, size - 5, r, color);
  const lightLine = box(3, 3, size - 6, size - 11, r - 3, lighter(color, 0.2));
  const face = box(5, 6, size - 10, size - 14, r - 5, color);
  return lowerEdge + rim + lightLine + face;
}

/** Draws the paper of a panel, a little deeper than the frame. Its colour only changes between the slice edges. */
function drawPaper(size: number, frameRadius: number, sliceEdge: number, { frame, paper }: Palette): string {
  const inset = FRAME_WIDTH_PX;
  const paperSize = size - FRAME_WIDTH_PX * 2;
  const r = frameRadius - FRAME_WIDTH_PX * 0.6;
  const paperColor = verticalGradientBetween(
    sliceEdge,
    size - sliceEdge,
    lighter(paper, 0.45),
    mix(paper, frame, 0.1),
  );
  const darkLine = box(inset - 3, inset - 3, paperSize + 6, paperSize + 3, r + 3, darkerShade(frame));
  const shadowOfFrame = box(inset, inset, paperSize, paperSize - 3, r, mix(paper, frame, 0.28));
  const surface = box(inset, inset + 4, paperSize, paperSize - 7, r, paperColor);
  return darkLine + shadowOfFrame + surface;
}

/** A sunken area on a panel, for lists, counters and descriptions. */
export function innerPanel(palette: Palette): Art {
  const { paper, frame } = palette;
  const r = 8 + 12 * palette.round;
  const size = r * 2 + STRETCHED_MIDDLE_PX;
  const lightLowerEdge = box(0, 0, size, size, r, lighter(paper, 0.7));
  const darkUpperEdge = box(0, 0, size, size - 2, r, mix(paper, frame, 0.42));
  const surface = box(1, 4, size - 2, size - 7, r - 1, mix(paper, frame, 0.2));
  return nineSlice(size, size, lightLowerEdge + darkUpperEdge + surface, r + 2);
}

/** A white card on a panel, with a visible lower edge. */
export function card(palette: Palette): Art {
  const edgeColor = mix(palette.paper, palette.frame, 0.5);
  const r = 8 + 13 * palette.round;
  return raisedCard(palette.card, edgeColor, r, 7);
}

/** The background of a row in a list. */
export function row(palette: Palette): Art {
  const edgeColor = mix(palette.paper, palette.frame, 0.42);
  const r = 6 + 10 * palette.round;
  return raisedCard(palette.card, edgeColor, r, 5);
}

/** The background of the selected row, or of the player's own row in a ranking. */
export function selectedRow(palette: Palette): Art {
  const color = mix(palette.primaryButton, '#ffffff', 0.62);
  const r = 6 + 10 * palette.round;
  return raisedCard(color, palette.primaryButton, r, 5);
}

/** Creates a card that looks `depth` pixels thick: its lower edge shows below it. */
function raisedCard(color: Color, edgeColor: Color, r: number, depth: number): Art {
  const size = r * 2 + STRETCHED_MIDDLE_PX;
  const lowerEdge = box(0, depth, size, size, r, edgeColor);
  const rim = box(0, 0, size, size, r, color);
  const face = box(2, 2, size - 4, size - 4, r - 2, lighter(color, 0.5));
  const edges = { left: r + 2, top: r + 2, right: r + 2, bottom: r + depth + 2 };
  return nineSlice(size, size + depth, lowerEdge + rim + face, edges);
}

/** The coloured area behind an item on a card. */
export function colorPanel(color: Color, roundness = 1): Art {
  const r = 7 + 11 * roundness;
  const size = 84;
  const faceColor = verticalGradientBetween(r, size - r, lighter(color, 0.32), color);
  const darkUpperEdge = box(0, 0, size, size, r, darker(color, 0.1));
  const face = box(0, 3, size, size - 3, r, faceColor);
  return nineSlice(size, size, darkUpperEdge + face, r + 4);
}

/** A slot for one item in a bag. */
export function slot(palette: Palette): Art {
  const color = mix(palette.paper, palette.frame, 0.3);
  const borderColor = mix(palette.paper, palette.frame, 0.62);
  return coloredSlot(color, borderColor, palette.round);
}

/** A slot whose colour shows the quality of its item. */
export function coloredSlot(color: Color, borderColor: Color = darkerShade(color), roundness = 1): Art {
  const r = 6 + 9 * roundness;
  const size = r * 2 + STRETCHED_MIDDLE_PX;
  const border = box(0, 0, size, size, r, borderColor);
  const darkUpperEdge = box(3, 3, size - 6, size - 6, r - 3, darker(color, 0.12));
  const face = box(3, 7, size - 6, size - 10, r - 3, color);
  return nineSlice(size, size, border + darkUpperEdge + face, r + 4);
}

/** The frame around a selected slot: a light line with a dark edge on both sides. */
export function selectionFrame(palette: Palette): Art {
  const r = 6 + 9 * palette.round;
  const size = r * 2 + STRETCHED_MIDDLE_PX;
  const frameWidth = 7;
  // Half of a stroke lies outside its shape, so the frame ends exactly at the edge of the picture.
  const inset = frameWidth / 2;
  const [frameSize, frameRadius] = [size - inset * 2, r - inset / 2];
  const drawFrameLine = (color: Color, width: number) =>
    box(inset, inset, frameSize, frameSize, frameRadius, 'none', stroke(color, width));
  const darkFrame = drawFrameLine(darkerShade(palette.primaryButton), frameWidth);
  const lightLine = drawFrameLine(lighter(palette.primaryButton, 0.3), 4);
  return nineSlice(size, size, darkFrame + lightLine, r + 4);
}

/** The dark, transparent background of texts and controls over a scene. */
export function hudPanel(palette: Palette): Art {
  const r = 8 + 12 * palette.round;
  const size = r * 2 + STRETCHED_MIDDLE_PX;
  return nineSlice(size, size, darkGlass(palette, size, size, r, 0.14), r + 2);
}
