import type { Color, PartSource } from '#kit';
import { mix } from '#kit';
import { SCENE_HEIGHT, WATERLINE } from './places.ts';
import type { Sea } from './seas.ts';
import { bySea } from './seas.ts';

export const DEPTH = SCENE_HEIGHT - WATERLINE;

function waterAt({ water }: Sea, y: number): Color {
  const at = Math.min(Math.max((y - WATERLINE) / DEPTH, 0), 0.999) * (water.length - 1);
  const above = Math.floor(at);
  return mix(water[above]!, water[above + 1]!, at - above);
}

/** How a light thing looks in some depth of a sea. */
function shade(sea: Sea, y: number): Color {
  const share = (y - WATERLINE) / DEPTH;
  return mix('#ffffff', waterAt(sea, y), Math.min(0.8, 0.2 + share * 0.7));
}

const tintedBy = (tint: (sea: Sea) => Color): Partial<PartSource> => ({
  pages: { sea: bySea((sea) => ({ tint: tint(sea) })) },
});

/** Takes on the colour of the water where it lies. */
export const inWater = (y: number) => tintedBy((sea) => shade(sea, y));

/** Is nothing but a form in the water at some depth, by so much lighter than that. */
export const throughWater = (y: number, light: number) =>
  tintedBy((sea) => mix(waterAt(sea, y), sea.surface[0], light));

/** Has the colour of the light that falls into a sea. */
export const inSunlight = tintedBy((sea) => sea.surface[0]);
