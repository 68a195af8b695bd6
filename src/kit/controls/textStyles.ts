import type { Color } from '../art/color.ts';
import { darkerShade } from '../art/color.ts';
import type { Palette } from '../art/Palette.ts';
import type { text } from '../describe.ts';

/** Smaller text is hard to read on a phone. */
export const MIN_FONT_SIZE = 22;

const MIN_TEXT_OUTLINE_PX = 2.5;

type TextOptions = Parameters<typeof text>[1];

/** Centred white text with an outline in a darker shade of the background colour. */
export function whiteTextOn(backgroundColor: Color, size: number): TextOptions {
  // A tenth of the font size, rounded to half pixels.
  const outlineWidth = Math.round(size / 5) / 2;
  return {
    size,
    color: '#ffffff',
    outlineColor: darkerShade(backgroundColor),
    outlineWidth: Math.max(MIN_TEXT_OUTLINE_PX, outlineWidth),
    align: 'center',
    valign: 'middle',
    autoSize: 'shrink',
  };
}

/** Centred dark text for light panels. */
export function darkText(palette: Palette, size: number = MIN_FONT_SIZE): TextOptions {
  return { size, color: palette.ink, align: 'center', valign: 'middle', autoSize: 'shrink' };
}
