import type { Color, PartSource } from '#kit';
import { mix } from '#kit';
import { SCENE_HEIGHT, WATERLINE_Y } from './sceneLayout.ts';
import type { Sea } from './seas.ts';
import { bySea } from './seas.ts';

export const WATER_DEPTH = SCENE_HEIGHT - WATERLINE_Y;

function waterColorAt({ water }: Sea, y: number): Color {
  const position = Math.min(Math.max((y - WATERLINE_Y) / WATER_DEPTH, 0), 0.999) * (water.length - 1);
  const colorIndex = Math.floor(position);
  return mix(water[colorIndex]!, water[colorIndex + 1]!, position - colorIndex);
}

/** Returns the colour that tints something white at a depth of a sea. */
function tintAt(sea: Sea, y: number): Color {
  const share = (y - WATERLINE_Y) / WATER_DEPTH;
  return mix('#ffffff', waterColorAt(sea, y), Math.min(0.8, 0.2 + share * 0.7));
}

const tintForEachSea = (tint: (sea: Sea) => Color): Partial<PartSource> => ({
  pages: { sea: bySea((sea) => ({ tint: tint(sea) })) },
});

/** Tints a part like the water around it. */
export const tintedByWater = (y: number) => tintForEachSea((sea) => tintAt(sea, y));

/** Tints a part as a silhouette: almost like the water behind it, but lighter by `lightening`, 0 to 1. */
export const blendedIntoWater = (y: number, lightening: number) =>
  tintForEachSea((sea) => mix(waterColorAt(sea, y), sea.surface[0], lightening));

/** Tints a part like the sunlight in the water. */
export const tintedBySunlight = tintForEachSea((sea) => sea.surface[0]);
