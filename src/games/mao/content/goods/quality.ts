import type { Color, PartSource } from '#kit';
import { coloredSlot, colorsByQuality, cover } from '#kit';
import { camp } from '../palette.ts';

/** A controller that every item has: its pages are the qualities of the tables. */
export const quality = { quality: Object.keys(colorsByQuality) } as const;

/** The coloured ground of goods. */
export function qualityField(x: number, y: number, width: number, height: number): PartSource {
  const ground = (color: Color) => coloredSlot(color, undefined, camp.round);
  const pages = Object.entries(colorsByQuality).map(([name, color]) => [name, { art: ground(color) }]);
  return cover(ground(colorsByQuality.green), x, y, width, height, {
    pages: { quality: Object.fromEntries(pages) },
  });
}
