import type { Color, PartSource } from '#kit';
import { coloredSlot, colorsByQuality, cover } from '#kit';
import { camp } from '../palette.ts';

/** A controller with a page for each quality. */
export const qualityController = { quality: Object.keys(colorsByQuality) } as const;

/** A background in the colour of an item's quality. */
export function qualityBackground(x: number, y: number, width: number, height: number): PartSource {
  const backgroundArt = (color: Color) => coloredSlot(color, undefined, camp.roundness);
  const pages = Object.entries(colorsByQuality).map(([name, color]) => [name, { art: backgroundArt(color) }]);
  return cover(backgroundArt(colorsByQuality.green), x, y, width, height, {
    pages: { quality: Object.fromEntries(pages) },
  });
}
