import type { Color } from '../art/color.ts';
import { twin } from '../art/color.ts';
import type { Palette } from '../art/Palette.ts';
import type { text } from '../describe.ts';

/** Nobody reads smaller letters on a phone. */
export const SMALLEST_LETTERS = 22;

type TextOptions = Parameters<typeof text>[1];

/** White letters with a rim in the darker twin of what they stand on, in the middle of their place. */
export function rimmed(ground: Color, size: number): TextOptions {
  return {
    size,
    color: '#ffffff',
    rim: twin(ground),
    rimWidth: Math.max(2.5, Math.round(size / 5) / 2),
    align: 'center',
    valign: 'middle',
    grow: 'shrink',
  };
}

/** Plain dark letters on paper. */
export function inked(palette: Palette, size: number = SMALLEST_LETTERS): TextOptions {
  return { size, color: palette.ink, align: 'center', valign: 'middle', grow: 'shrink' };
}
