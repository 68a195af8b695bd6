import type { Art } from '../Art.ts';
import { nineSlice } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, darkerShade, faded, lighter, mix } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { verticalGradientBetween } from '../paint.ts';
import type { Fill } from '../shapes.ts';
import { box, stroke, times } from '../shapes.ts';
import { boxIn } from './boxIn.ts';
import { darkGlass } from './glass.ts';

/** Width of a panel's shadow on each side. */
const SHADOW_PX = 30;
/** Size of the part that is stretched in the middle of nine-slice pictures. */
const STRETCHED_MIDDLE_PX = 24;

/** Returns the radius of corners, between `min` in games with an angular look and `max` in those with a round one. */
const cornerRadius = (roundness: number, min: number, max: number): number => min + (max - min) * roundness;

/** The background of a window: a thick frame around paper, and a soft shadow. */
export function panel(palette: Palette): Art {
  const r = cornerRadius(palette.roundness, 14, 36);
  const corner = r + 8;
  const size = corner * 2 + STRETCHED_MIDDLE_PX;
  const shadow = drawSoftShadow(size, r, darker(palette.hud, 0.35));
  const frame = drawPanelFrame(size, r, palette.frame);
  const topColor = lighter(palette.paper, 0.45);
  const bottomColor = mix(palette.paper, palette.frame, 0.1);
  // The colour changes only between the corners, because only this part is stretched.
  const paperColor = verticalGradientBetween(corner, size - corner, topColor, bottomColor);
  const paper = drawPaper(size, r, paperColor, palette);
  return nineSliceWithShadow(size, corner, shadow + frame + paper);
}

/** Creates a square nine-slice picture with space for a shadow around it. `size` doesn't include this space. */
function nineSliceWithShadow(size: number, corner: number, svg: string): Art {
  const sizeWithShadow = size + SHADOW_PX * 2;
  const picture = nineSlice(sizeWithShadow, sizeWithShadow, svg, corner + SHADOW_PX);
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
function drawPanelFrame(size: number, r: number, color: Color): string {
  const area = { width: size, height: size, r };
  const lowerEdge = boxIn(area, darkerShade(color));
  const rim = boxIn(area, color, { bottom: 5 });
  const lightLine = boxIn(area, lighter(color, 0.2), { sides: 3, top: 3, bottom: 8 });
  const face = boxIn(area, color, { sides: 5, top: 6, bottom: 8 });
  return lowerEdge + rim + lightLine + face;
}

/** Draws the paper of a panel. The frame stays visible around it: 13 px at the bottom, 10 px on the other sides. */
function drawPaper(size: number, frameRadius: number, surfaceColor: Fill, { frame, paper }: Palette): string {
  const area = { x: 10, y: 10, width: size - 20, height: size - 23, r: frameRadius - 4.8 };
  const darkLine = boxIn(area, darkerShade(frame));
  const shadowOfFrame = boxIn(area, mix(paper, frame, 0.28), { sides: 3, top: 3, bottom: 3 });
  const surface = boxIn(area, surfaceColor, { sides: 3, top: 7, bottom: 3 });
  return darkLine + shadowOfFrame + surface;
}

/** A sunken area on a panel, for lists, counters and descriptions. */
export function innerPanel(palette: Palette): Art {
  const { paper, frame } = palette;
  const r = cornerRadius(palette.roundness, 8, 20);
  const size = r * 2 + STRETCHED_MIDDLE_PX;
  const area = { width: size, height: size, r };
  // Each layer leaves a narrow edge of the one behind it visible.
  const lightLowerEdge = boxIn(area, lighter(paper, 0.7));
  const darkUpperEdge = boxIn(area, mix(paper, frame, 0.42), { bottom: 2 });
  const surface = boxIn(area, mix(paper, frame, 0.2), { sides: 1, top: 4, bottom: 3 });
  const corner = r + 2;
  return nineSlice(size, size, lightLowerEdge + darkUpperEdge + surface, corner);
}

/** A white card on a panel, with a visible lower edge. */
export function card(palette: Palette): Art {
  const edgeColor = mix(palette.paper, palette.frame, 0.5);
  const r = cornerRadius(palette.roundness, 8, 21);
  return raisedCard(palette.card, edgeColor, r, 7);
}

/** The background of a row in a list. */
export function row(palette: Palette): Art {
  const edgeColor = mix(palette.paper, palette.frame, 0.42);
  const r = cornerRadius(palette.roundness, 6, 16);
  return raisedCard(palette.card, edgeColor, r, 5);
}

/** The background of the selected row, or of the player's own row in a ranking. */
export function selectedRow(palette: Palette): Art {
  const color = mix(palette.primaryButton, '#ffffff', 0.62);
  const r = cornerRadius(palette.roundness, 6, 16);
  return raisedCard(color, palette.primaryButton, r, 5);
}

/** Creates a card that looks `depth` pixels thick: its lower edge shows below it. */
function raisedCard(color: Color, edgeColor: Color, r: number, depth: number): Art {
  const size = r * 2 + STRETCHED_MIDDLE_PX;
  const lowerEdge = box(0, depth, size, size, r, edgeColor);
  const rim = box(0, 0, size, size, r, color);
  const face = box(2, 2, size - 4, size - 4, r - 2, lighter(color, 0.5));
  const corner = r + 2;
  const edges = { left: corner, top: corner, right: corner, bottom: corner + depth };
  return nineSlice(size, size + depth, lowerEdge + rim + face, edges);
}

/** The coloured area behind an item on a card. */
export function colorPanel(color: Color, roundness = 1): Art {
  const r = cornerRadius(roundness, 7, 18);
  const size = 84;
  const faceColor = verticalGradientBetween(r, size - r, lighter(color, 0.32), color);
  const area = { width: size, height: size, r };
  const darkUpperEdge = boxIn(area, darker(color, 0.1));
  const face = boxIn(area, faceColor, { top: 3 });
  return nineSlice(size, size, darkUpperEdge + face, r + 4);
}

/** A slot for one item in a bag. */
export function slot(palette: Palette): Art {
  const color = mix(palette.paper, palette.frame, 0.3);
  const borderColor = mix(palette.paper, palette.frame, 0.62);
  return coloredSlot(color, borderColor, palette.roundness);
}

/** A slot whose colour shows the quality of its item. */
export function coloredSlot(color: Color, borderColor: Color = darkerShade(color), roundness = 1): Art {
  const r = cornerRadius(roundness, 6, 15);
  const size = r * 2 + STRETCHED_MIDDLE_PX;
  const area = { width: size, height: size, r };
  const border = boxIn(area, borderColor);
  const shadowOfBorder = boxIn(area, darker(color, 0.12), { sides: 3, top: 3, bottom: 3 });
  // The shadow stays visible above the surface.
  const surface = boxIn(area, color, { sides: 3, top: 7, bottom: 3 });
  return nineSlice(size, size, border + shadowOfBorder + surface, r + 4);
}

/** The frame around a selected slot: a light line with a dark edge on both sides. */
export function selectionFrame(palette: Palette): Art {
  const r = cornerRadius(palette.roundness, 6, 15);
  const size = r * 2 + STRETCHED_MIDDLE_PX;
  const darkLine = drawFrameLine(size, r, stroke(darkerShade(palette.primaryButton), 7));
  const lightLine = drawFrameLine(size, r, stroke(lighter(palette.primaryButton, 0.3), 4));
  return nineSlice(size, size, darkLine + lightLine, r + 4);
}

/** Draws a line along the inside of a square's edges. Its centre is 3.5 px from the edge, so it can be 7 px wide. */
const drawFrameLine = (size: number, r: number, lineStroke: string): string =>
  box(3.5, 3.5, size - 7, size - 7, r - 1.75, 'none', lineStroke);

/** The dark, transparent background of texts and controls over a scene. */
export function hudPanel(palette: Palette): Art {
  const r = cornerRadius(palette.roundness, 8, 20);
  const size = r * 2 + STRETCHED_MIDDLE_PX;
  return nineSlice(size, size, darkGlass(palette, size, size, r, 0.14), r + 2);
}
