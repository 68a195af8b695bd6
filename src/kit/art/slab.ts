import type { Color } from './color.ts';
import { darker, lighter } from './color.ts';
import { box, outlined } from './shapes.ts';

/** Draws an outlined block of one colour with a highlight near the top and a darker lower edge. */
export function slab(x: number, y: number, w: number, h: number, r: number, color: Color): string {
  const block = box(x, y, w, h, r, darker(color, 0.2), outlined);
  // Around the face, the block stays visible as a narrow border and as the darker lower edge.
  const border = 2;
  const lowerEdge = Math.min(h * 0.22, 9);
  const faceWidth = w - 2 * border;
  const faceHeight = h - 2 * border - lowerEdge;
  const face = box(x + border, y + border, faceWidth, faceHeight, Math.max(r - border, 1), color);

  const isTooSmallForHighlight = w <= 24 || h <= 18;
  if (isTooSmallForHighlight) return block + face;
  const highlightWidth = Math.min(w * 0.5, w - 16);
  return block + face + box(x + 7, y + 6, highlightWidth, 4, 2, lighter(color, 0.42));
}
