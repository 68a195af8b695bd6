import type { Art } from '../Art.ts';
import { art } from '../Art.ts';
import { box, OUTLINE, outlineStroke, path } from '../shapes.ts';

/** The badge is drawn at this size. */
const DRAWING_SIZE = 48;

/**
 * Marks something that costs a video. Unlike the icon `uiIcon('video')`, which is for titles of buttons, the badge is
 * readable on any background.
 */
export function videoBadge(size: number): Art {
  const screen = box(4, 8, 40, 32, 8, '#ffffff', outlineStroke(3.4));
  const triangle = path('M18.5 16 L33 24 L18.5 32z', OUTLINE, outlineStroke(3));
  const scale = +(size / DRAWING_SIZE).toFixed(4);
  return art(size, size, `<g transform="scale(${scale})">${screen}${triangle}</g>`);
}
