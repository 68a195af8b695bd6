import type { Color, Palette, PlatformKind } from '#kit';
import { palettes } from '#kit';

/** Colours and materials of the levels of one game. */
export interface Environment {
  readonly palette: Palette;
  readonly groundKind: PlatformKind;
  readonly boardKind: PlatformKind;
  readonly fireColor: Color;
}

export const mountains: Environment = {
  palette: { ...palettes.snow, soil: '#a9c4da', wood: '#b9773a' },
  groundKind: 'snow',
  boardKind: 'wood',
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
  groundKind: 'stone',
  boardKind: 'wood',
  fireColor: '#ff5a3c',
};
