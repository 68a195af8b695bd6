import { faded } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box } from '../shapes.ts';

/** Draws the dark, transparent background of controls over a scene. `edgeAlpha` is the opacity of its light edge. */
export function darkGlass(
  palette: Palette,
  width: number,
  height: number,
  r: number,
  edgeAlpha: number,
  alpha = 0.76,
): string {
  const edgeStroke = ` stroke="#ffffff" stroke-opacity="${edgeAlpha}" stroke-width="3"`;
  const glass = box(0, 0, width, height, r, faded(palette.hud, alpha));
  const lightEdge = box(1.5, 1.5, width - 3, height - 3, r - 1.5, 'none', edgeStroke);
  return glass + lightEdge;
}
