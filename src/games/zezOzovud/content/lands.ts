import type { Palette, PlatformKind } from '#kit';
import { palettes } from '#kit';
import { canyonPalette } from './palette.ts';

interface Land {
  readonly palette: Palette;
  readonly kind: PlatformKind;
  /** x at which the land ends. The last one continues to the end of the scene. */
  readonly to: number;
}

/** The scene consists of five lands with five ores each. */
export const lands = [
  { palette: canyonPalette, kind: 'sand', to: 2800 },
  { palette: { ...palettes.forest, stone: '#9aa58c' }, kind: 'grass', to: 4300 },
  { palette: palettes.snow, kind: 'snow', to: 5800 },
  { palette: { ...palettes.cave, stone: '#8a80c4' }, kind: 'rock', to: 7300 },
  { palette: { ...palettes.arena, soil: '#7a3434', stone: '#8a5a5e' }, kind: 'earth', to: 8800 },
] as const satisfies readonly Land[];
