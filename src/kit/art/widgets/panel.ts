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

/** Creates a nine-slice picture with a margin around the drawing, for example for a shadow. */
function nineSliceWithMargin(margin: number, size: number, svg: string, sliceEdge: number): Art {
  return { ...nineSlice(size, size, svg, sliceEdge), x: -margin, y: -margin };
}

/** Draws several thin layers, each a little larger. The shadow is soft on all sides and strongest below. */
function drawSoftShadow(size: number, r: number, color: Color): string {
  return times(12, (i) => {
    const spread = 16 - i * 2;
    return box(-spread, 10 - spread, size + spread * 2, size + spread * 2, r + spread, faded(color, 0.038));
  });
}

/** The background of a window: a thick frame around paper, and a soft shadow. */
export function panel(palette: Palette): Art {
  const { frame, paper } = palette;
  const r = 14 + 22 * palette.round;
  const edge = r + 8;
  const size = edge * 2 + STRETCHED_MIDDLE_PX;
  const paperRadius = r - FRAME_WIDTH_PX * 0.6;
  const paperSize = size - FRAME_WIDTH_PX * 2;
  return nineSliceWithMargin(
    SHADOW_PX,
    size + SHADOW_PX * 2,
    drawSoftShadow(size, r, darker(palette.hud, 0.35)) +
      box(0, 0, size, size, r, darkerShade(frame)) +
      box(0, 0, size, size - 5, r, frame) +
      box(3, 3, size - 6, size - 11, r - 3, lighter(frame, 0.2)) +
      box(5, 6, size - 10, size - 14, r - 5, frame) +
      box(
        FRAME_WIDTH_PX - 3,
        FRAME_WIDTH_PX - 3,
        paperSize + 6,
        paperSize + 3,
        paperRadius + 3,
        darkerShade(frame),
      ) +
      box(FRAME_WIDTH_PX, FRAME_WIDTH_PX, paperSize, paperSize - 3, paperRadius, mix(paper, frame, 0.28)) +
      box(
        FRAME_WIDTH_PX,
        FRAME_WIDTH_PX + 4,
        paperSize,
        paperSize - 7,
        paperRadius,
        verticalGradientBetween(edge, size - edge, lighter(paper, 0.45), mix(paper, frame, 0.1)),
      ),
    edge + SHADOW_PX,
  );
}

/** A sunken area on a panel, for lists, counters and descriptions. */
export function innerPanel(palette: Palette): Art {
  const r = 8 + 12 * palette.round;
  const size = r * 2 + STRETCHED_MIDDLE_PX;
  const fillColor = mix(palette.paper, palette.frame, 0.2);
  return nineSlice(
    size,
    size,
    box(0, 0, size, size, r, lighter(palette.paper, 0.7)) +
      box(0, 0, size, size - 2, r, mix(palette.paper, palette.frame, 0.42)) +
      box(1, 4, size - 2, size - 7, r - 1, fillColor),
    r + 2,
  );
}

/** A white card on a panel, with a visible lower edge. */
export function card(palette: Palette): Art {
  return raisedCard(palette.card, mix(palette.paper, palette.frame, 0.5), 8 + 13 * palette.round, 7);
}

/** The background of a row in a list. */
export function row(palette: Palette): Art {
  return raisedCard(palette.card, mix(palette.paper, palette.frame, 0.42), 6 + 10 * palette.round, 5);
}

/** The background of the selected row, or of the player's own row in a ranking. */
export function selectedRow(palette: Palette): Art {
  const color = mix(palette.primaryButton, '#ffffff', 0.62);
  return raisedCard(color, palette.primaryButton, 6 + 10 * palette.round, 5);
}

function raisedCard(color: Color, sideColor: Color, r: number, depth: number): Art {
  const size = r * 2 + STRETCHED_MIDDLE_PX;
  return nineSlice(
    size,
    size + depth,
    box(0, depth, size, size, r, sideColor) +
      box(0, 0, size, size, r, color) +
      box(2, 2, size - 4, size - 4, r - 2, lighter(color, 0.5)),
    { left: r + 2, top: r + 2, right: r + 2, bottom: r + depth + 2 },
  );
}

/** The coloured area behind an item on a card. */
export function colorPanel(color: Color, roundness = 1): Art {
  const r = 7 + 11 * roundness;
  const size = 84;
  return nineSlice(
    size,
    size,
    box(0, 0, size, size, r, darker(color, 0.1)) +
      box(0, 3, size, size - 3, r, verticalGradientBetween(r, size - r, lighter(color, 0.32), color)),
    r + 4,
  );
}

/** A slot for one item in a bag. */
export function slot(palette: Palette): Art {
  return coloredSlot(
    mix(palette.paper, palette.frame, 0.3),
    mix(palette.paper, palette.frame, 0.62),
    palette.round,
  );
}

/** A slot whose colour shows the quality of its item. */
export function coloredSlot(color: Color, borderColor: Color = darkerShade(color), roundness = 1): Art {
  const r = 6 + 9 * roundness;
  const size = r * 2 + STRETCHED_MIDDLE_PX;
  return nineSlice(
    size,
    size,
    box(0, 0, size, size, r, borderColor) +
      box(3, 3, size - 6, size - 6, r - 3, darker(color, 0.12)) +
      box(3, 7, size - 6, size - 10, r - 3, color),
    r + 4,
  );
}

/** The frame around a selected slot. */
export function selectionFrame(palette: Palette): Art {
  const r = 6 + 9 * palette.round;
  const size = r * 2 + STRETCHED_MIDDLE_PX;
  const drawBorder = (inset: number, color: Color, width: number) =>
    box(inset, inset, size - inset * 2, size - inset * 2, r - inset / 2, 'none', stroke(color, width));
  return nineSlice(
    size,
    size,
    drawBorder(3.5, darkerShade(palette.primaryButton), 7) +
      drawBorder(3.5, lighter(palette.primaryButton, 0.3), 4),
    r + 4,
  );
}

/** The dark, transparent background of texts and controls over a scene. */
export function hudPanel(palette: Palette): Art {
  const r = 8 + 12 * palette.round;
  const size = r * 2 + STRETCHED_MIDDLE_PX;
  return nineSlice(size, size, darkGlass(palette, size, size, r, 0.14), r + 2);
}
