import type { Color } from './color.ts';
import { darker, lighter } from './color.ts';
import { box, outlined } from './shapes.ts';

/** Draws an outlined block of one colour with a highlight near the top and a darker lower edge. */
export function slab(x: number, y: number, w: number, h: number, r: number, color: Color): string {
  const block = box(x, y, w, h, r, darker(color, 0.2), outlined);
  // The face leaves a border of 2 px and the lower edge of the block visible.
  const lowerEdge = Math.min(h * 0.22, 9);
  const face = box(x + 2, y + 2, w - 4, h - 4 - lowerEdge, Math.max(r - 2, 1), color);
  const isLargeEnoughForHighlight = w > 24 && h > 18;
  const highlight = isLargeEnoughForHighlight ? drawHighlight(x, y, w, lighter(color, 0.42)) : '';
  return block + face + highlight;
}

/** Draws a short stripe at the upper left of a block that is `w` wide. */
function drawHighlight(x: number, y: number, w: number, color: Color): string {
  const width = Math.min(w * 0.5, w - 16);
  return box(x + 7, y + 6, width, 4, 2, color);
}
