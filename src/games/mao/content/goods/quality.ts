import type { Color, PartSource } from '#kit';
import { cover, slotOf, worths } from '#kit';
import { camp } from '../palette.ts';

/** A controller that every item has: its pages are the qualities of the tables. */
export const quality = { quality: Object.keys(worths) } as const;

/** The coloured ground of goods. */
export function qualityField(x: number, y: number, width: number, height: number): PartSource {
  const ground = (color: Color) => slotOf(color, undefined, camp.round);
  const pages = Object.entries(worths).map(([name, color]) => [name, { art: ground(color) }]);
  return cover(ground(worths.green), x, y, width, height, { pages: { quality: Object.fromEntries(pages) } });
}
