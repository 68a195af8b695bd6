import type { Art } from '../Art.ts';
import { art, nineSlice, sideEdges } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, darkerShade, faded, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { verticalGradientBetween } from '../paint.ts';
import { box, disc, oval } from '../shapes.ts';
import type { RoundedArea } from './boxIn.ts';
import { boxIn } from './boxIn.ts';
import { darkGlass } from './glass.ts';

/** The purpose of a button. It determines the colour. */
export type ButtonKind = 'primary' | 'normal' | 'subtle' | 'buy' | 'danger' | 'grey';

/** Returns the colour that buttons of this kind have in a game. */
export function buttonColor(palette: Palette, kind: ButtonKind): Color {
  const colors: Readonly<Record<ButtonKind, Color>> = {
    primary: palette.primaryButton,
    normal: palette.secondary,
    subtle: lighter(palette.frame, 0.22),
    buy: '#55c04a',
    danger: '#ee5a4f',
    grey: '#9aa7b3',
  };
  return colors[kind];
}

/** Returns the height of the darker lower edge that makes a button look thick. */
export const buttonDepth = (height: number): number => Math.round(Math.min(Math.max(height * 0.1, 4), 8));

/** Length of the straight part between the round corners of buttons and tabs. Its middle is stretched. */
const STRAIGHT_PART_PX = 16;

/** The background of a button with a fixed height and any width. A pressed button sinks to its lower edge. */
export function buttonFace(color: Color, height: number, roundness: number, isPressed = false): Art {
  const depth = buttonDepth(height);
  const faceHeight = height - depth;
  const r = Math.round(faceHeight * (0.2 + 0.2 * roundness));
  const width = r * 2 + STRAIGHT_PART_PX;
  // A pressed face sinks until only 2 px of the lower edge are visible.
  const faceY = isPressed ? depth - 2 : 0;
  const lowerEdge = box(0, faceY, width, height - faceY, r, darkerShade(color));
  const face = { x: 0, y: faceY, width, height: faceHeight, r };
  const surface = drawButtonSurface(face, color);
  const gloss = drawButtonGloss(face, isPressed ? 0.14 : 0.27);
  const fixedEdge = r + 4;
  return nineSlice(width, height, lowerEdge + surface + gloss, sideEdges(fixedEdge));
}

/** Draws the upper side of a button: a darker rim around a surface that is lighter at the top. */
function drawButtonSurface(area: Required<RoundedArea>, color: Color): string {
  const rim = boxIn(area, darker(color, 0.1));
  const bottomY = area.y + area.height;
  const surfaceColor = verticalGradientBetween(area.y, bottomY, lighter(color, 0.14), color);
  const surface = boxIn(area, surfaceColor, { sides: 2, top: 2, bottom: 3 });
  return rim + surface;
}

/** Draws the reflection in the upper part of a button. */
function drawButtonGloss(area: Required<RoundedArea>, alpha: number): string {
  const height = Math.round(area.height * 0.4);
  const r = Math.min(height / 2, area.r - 4);
  return box(6, area.y + 5, area.width - 12, height, r, faded('#ffffff', alpha));
}

/** Radius of a round button's face as a share of its size. The lower edge of the button shows below the face. */
const ROUND_FACE_RADIUS_SHARE = 0.482;

/** The background of a round button, from the large ones near the thumbs to the small one that closes a window. */
export function roundButtonFace(color: Color, size: number): Art {
  const r = size * ROUND_FACE_RADIUS_SHARE;
  const x = size / 2;
  const faceColor = verticalGradientBetween(0, r * 2, lighter(color, 0.2), color);
  const lowerEdge = disc(x, size - r, r, darkerShade(color));
  const rim = disc(x, r, r, darker(color, 0.1));
  const face = disc(x, r - 0.5, r - 2.5, faceColor);
  const gloss = oval(x, r * 0.52, r * 0.62, r * 0.3, faded('#ffffff', 0.28));
  return art(size, size, lowerEdge + rim + face + gloss);
}

/** A round button with a light middle, on which weapons of all colours can be recognised. */
export function ringButtonFace(color: Color, size: number): Art {
  const button = roundButtonFace(color, size).svg;
  const lightMiddle = disc(size / 2, size * ROUND_FACE_RADIUS_SHARE, size * 0.4, '#fff1dc');
  return art(size, size, button + lightMiddle);
}

/** The transparent square behind small icons at the top of a scene, such as pause and settings. */
export function hudButtonFace(palette: Palette, size: number): Art {
  const r = size * (0.16 + 0.16 * palette.roundness);
  return art(size, size, darkGlass(palette, size, size, r, 0.2, 0.78));
}

/** A tab at the top or the side of a window. The selected tab is brighter and higher than the others. */
export function tabFace(palette: Palette, height: number, isSelected: boolean): Art {
  const r = Math.round(8 + 10 * palette.roundness);
  const width = r * 2 + STRAIGHT_PART_PX;
  const tab = isSelected
    ? drawTab({ x: 0, y: 0, width, height, r }, palette.main, 0.26)
    : drawTab({ x: 0, y: 6, width, height: height - 6, r }, lighter(palette.frame, 0.3), 0.18);
  const fixedEdge = r + 4;
  return nineSlice(width, height, tab, sideEdges(fixedEdge));
}

/** Draws a tab that gets lighter towards the top, by `topLight` at most. */
function drawTab(area: Required<RoundedArea>, color: Color, topLight: number): string {
  const lowerEdge = boxIn(area, darkerShade(color));
  const rim = boxIn(area, color, { bottom: 4 });
  const faceColor = verticalGradientBetween(area.y, area.y + area.height, lighter(color, topLight), color);
  const face = boxIn(area, faceColor, { sides: 3, top: 3, bottom: 7 });
  return lowerEdge + rim + face;
}
