import type { Color, Palette, PlatformKind } from '#kit';
import { palettes } from '#kit';

/** Colours and materials of the levels of one game. */
export interface Environment {
  readonly palette: Palette;
  readonly groundMaterial: PlatformKind;
  /** Material of the thin platforms in the air. */
  readonly plankMaterial: PlatformKind;
  readonly fireColor: Color;
}

export const mountains: Environment = {
  palette: { ...palettes.snow, soil: '#a9c4da', wood: '#b9773a' },
  groundMaterial: 'snow',
  plankMaterial: 'wood',
  fireColor: '#ff7a2e',
};

/** A burning harbour at sunset. */
export const harbour: Environment = {
  palette: {
    ...palettes.sea,
    main: '#d8442f',
    primaryButton: '#ff8a2b',
    secondary: '#2fa39a',
    frame: '#7a4a52',
    hud: '#3a2038',
    sky: '#ee7454',
    haze: '#ffdf9c',
    stone: '#a58fa6',
    wood: '#a8643c',
    water: '#5a63b8',
    leaf: '#8a5a86',
  },
  groundMaterial: 'stone',
  plankMaterial: 'wood',
  fireColor: '#ff5a3c',
};
