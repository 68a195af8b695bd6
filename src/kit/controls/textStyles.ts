import type { Color } from '../art/color.ts';
import { darkerShade } from '../art/color.ts';
import type { Palette } from '../art/Palette.ts';
import type { text } from '../describe.ts';

/** Nobody reads smaller letters on a phone. */
export const MIN_FONT_SIZE = 22;

type TextOptions = Parameters<typeof text>[1];

/** White letters with a rim in the darker twin of what they stand on, in the middle of their place. */
export function whiteTextOn(backgroundColor: Color, size: number): TextOptions {
  return {
    size,
    color: '#ffffff',
    outlineColor: darkerShade(backgroundColor),
    outlineWidth: Math.max(2.5, Math.round(size / 5) / 2),
    align: 'center',
    valign: 'middle',
    autoSize: 'shrink',
  };
}

/** Plain dark letters on paper. */
export function darkText(palette: Palette, size: number = MIN_FONT_SIZE): TextOptions {
  return { size, color: palette.ink, align: 'center', valign: 'middle', autoSize: 'shrink' };
}
