import type { Color } from './color.ts';
import { darker, lighter } from './color.ts';
import { box, outlined } from './shapes.ts';

/** Draws an outlined block of one colour with a highlight near the top and a darker lower edge. */
export function slab(x: number, y: number, w: number, h: number, r: number, color: Color): string {
  const innerRadius = Math.max(r - 2, 1);
  const shadedHeight = Math.min(h * 0.22, 9);
  return (
    box(x, y, w, h, r, darker(color, 0.2), outlined) +
    box(x + 2, y + 2, w - 4, h - 4 - shadedHeight, innerRadius, color) +
    (w > 24 && h > 18 ? box(x + 7, y + 6, Math.min(w * 0.5, w - 16), 4, 2, lighter(color, 0.42)) : '')
  );
}
