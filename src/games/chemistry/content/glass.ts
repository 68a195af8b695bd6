import type { Art, Color } from '#kit';
import { art, faded, horizontalGradient, line, oval, path, stroke } from '#kit';

/** Bluer than the rim of other things, and what stands behind it shows through. */
const RIM: Color = '#3d4f60';

/** A vessel along a way: clear inside, with a streak of light along `shine`. */
export const glass = (way: string, shine: string, wide = 5): string =>
  path(way, faded('#ffffff', 0.1), stroke(RIM, 4.5)) + line(shine, '#ffffff', wide, 0.85);

/** The open end of a vessel, seen a little from above. */
export const brim = (x: number, y: number, rx: number): string =>
  oval(x, y, rx, 6, faded('#ffffff', 0.45), stroke(RIM, 4));

/** What fills a vessel along a way, white: it is tinted when it is shown. */
export const filling = (width: number, height: number, way: string): Art =>
  art(width, height, path(way, horizontalGradient('#e9e9e9', '#ffffff', '#f4f4f4', '#d4d4d4')));
