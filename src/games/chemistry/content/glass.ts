import type { Art, Color } from '#kit';
import { art, faded, horizontalGradient, line, oval, path, stroke } from '#kit';

/** Bluer than other outlines, because glass is transparent. */
const OUTLINE_COLOR: Color = '#3d4f60';

/** A transparent vessel with the outline `d` and a streak of light along the path `highlight`. */
export const glassVessel = (d: string, highlight: string, highlightWidth = 5): string =>
  path(d, faded('#ffffff', 0.1), stroke(OUTLINE_COLOR, 4.5)) +
  line(highlight, '#ffffff', highlightWidth, 0.85);

/** The open end of a vessel, seen slightly from above. */
export const vesselRim = (x: number, y: number, rx: number): string =>
  oval(x, y, rx, 6, faded('#ffffff', 0.45), stroke(OUTLINE_COLOR, 4));

/** The contents of a vessel, with the outline `d`. White, so that they can be tinted. */
export const tintableFilling = (width: number, height: number, d: string): Art =>
  art(width, height, path(d, horizontalGradient('#e9e9e9', '#ffffff', '#f4f4f4', '#d4d4d4')));
