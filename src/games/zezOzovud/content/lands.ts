import type { Palette, PlatformKind } from '#kit';
import { palettes } from '#kit';
import { canyonPalette } from './palette.ts';

interface Land {
  readonly palette: Palette;
  readonly kind: PlatformKind;
  /** The last land continues to the end of the scene. */
  readonly endX: number;
}

/** The scene consists of five lands with five ores each. */
export const lands = [
  { palette: canyonPalette, kind: 'sand', endX: 2800 },
  { palette: { ...palettes.forest, stone: '#9aa58c' }, kind: 'grass', endX: 4300 },
  { palette: palettes.snow, kind: 'snow', endX: 5800 },
  { palette: { ...palettes.cave, stone: '#8a80c4' }, kind: 'rock', endX: 7300 },
  { palette: { ...palettes.arena, soil: '#7a3434', stone: '#8a5a5e' }, kind: 'earth', endX: 8800 },
] as const satisfies readonly Land[];
