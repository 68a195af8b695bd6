import type { Color } from './color.ts';
import { darker, lighter } from './color.ts';
import { box, outlined } from './shapes.ts';

/** Draws an outlined block of one colour with a highlight near the top and a darker lower edge. */
export function slab(x: number, y: number, w: number, h: number, r: number, color: Color): string {
  const block = box(x, y, w, h, r, darker(color, 0.2), outlined);
  // The face leaves a narrow border, and more space at the bottom for the darker edge.
  const border = 2;
  const lowerEdge = Math.min(h * 0.22, 9);
  const faceRadius = Math.max(r - border, 1);
  const face = box(x + border, y + border, w - 2 * border, h - 2 * border - lowerEdge, faceRadius, color);
  const hasSpaceForHighlight = w > 24 && h > 18;
  const highlightWidth = Math.min(w * 0.5, w - 16);
  const highlight = hasSpaceForHighlight ? box(x + 7, y + 6, highlightWidth, 4, 2, lighter(color, 0.42)) : '';
  return block + face + highlight;
}
