import { faded } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box } from '../shapes.ts';

/** Draws the dark, transparent background of controls over a scene. `edgeAlpha` is the opacity of its light edge. */
export const darkGlass = (
  palette: Palette,
  width: number,
  height: number,
  r: number,
  edgeAlpha: number,
  alpha = 0.76,
): string =>
  box(0, 0, width, height, r, faded(palette.hud, alpha)) +
  box(
    1.5,
    1.5,
    width - 3,
    height - 3,
    r - 1.5,
    'none',
    ` stroke="#ffffff" stroke-opacity="${edgeAlpha}" stroke-width="3"`,
  );
