import type { Art } from '../Art.ts';
import { art, nineSlice, sideEdges } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, darkerShade, faded, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { verticalGradientBetween } from '../paint.ts';
import { box, disc, oval } from '../shapes.ts';
import { darkGlass } from './glass.ts';

/** The purpose of a button. It determines the colour. */
export type ButtonKind = 'primary' | 'normal' | 'subtle' | 'buy' | 'danger' | 'grey';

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

/** The background of a button with a fixed height and any width. A pressed button sinks to its lower edge. */
export function buttonFace(color: Color, height: number, roundness: number, isPressed = false): Art {
  const depth = buttonDepth(height);
  const faceHeight = height - depth;
  const r = Math.round(faceHeight * (0.2 + 0.2 * roundness));
  const width = r * 2 + 16;
  const faceTop = isPressed ? depth - 2 : 0;
  const glossHeight = Math.round(faceHeight * 0.4);
  return nineSlice(
    width,
    height,
    box(0, faceTop, width, height - faceTop, r, darkerShade(color)) +
      box(0, faceTop, width, faceHeight, r, darker(color, 0.1)) +
      box(
        2,
        faceTop + 2,
        width - 4,
        faceHeight - 5,
        r - 2,
        verticalGradientBetween(faceTop, faceTop + faceHeight, lighter(color, 0.14), color),
      ) +
      box(
        6,
        faceTop + 5,
        width - 12,
        glossHeight,
        Math.min(glossHeight / 2, r - 4),
        faded('#ffffff', isPressed ? 0.14 : 0.27),
      ),
    sideEdges(r + 4),
  );
}

/** The background of a round button, from the large ones near the thumbs to the small one that closes a window. */
export function roundButtonFace(color: Color, size: number): Art {
  const r = size * 0.482;
  return art(
    size,
    size,
    disc(size / 2, size - r, r, darkerShade(color)) +
      disc(size / 2, r, r, darker(color, 0.1)) +
      disc(size / 2, r - 0.5, r - 2.5, verticalGradientBetween(0, r * 2, lighter(color, 0.2), color)) +
      oval(size / 2, r * 0.52, r * 0.62, r * 0.3, faded('#ffffff', 0.28)),
  );
}

/** A round button with a light middle, on which weapons of all colours can be recognised. */
export const ringButtonFace = (color: Color, size: number): Art =>
  art(size, size, roundButtonFace(color, size).svg + disc(size / 2, size * 0.482, size * 0.4, '#fff1dc'));

/** The transparent square behind small icons at the top of a scene, such as pause and settings. */
export function hudFace(palette: Palette, size: number): Art {
  const r = size * (0.16 + 0.16 * palette.round);
  return art(size, size, darkGlass(palette, size, size, r, 0.2, 0.78));
}

/** A tab at the top or the side of a window. */
export function tabFace(palette: Palette, height: number, isSelected: boolean): Art {
  const color = isSelected ? palette.main : lighter(palette.frame, 0.3);
  const r = Math.round(8 + 10 * palette.round);
  const width = r * 2 + 16;
  const top = isSelected ? 0 : 6;
  return nineSlice(
    width,
    height,
    box(0, top, width, height - top, r, darkerShade(color)) +
      box(0, top, width, height - top - 4, r, color) +
      box(
        3,
        top + 3,
        width - 6,
        height - top - 10,
        r - 3,
        verticalGradientBetween(top, height, lighter(color, isSelected ? 0.26 : 0.18), color),
      ),
    sideEdges(r + 4),
  );
}
