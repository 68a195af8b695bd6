import type { PartSource } from '#kit';
import { component, picture, place, scatteredPoints } from '#kit';
import { flowerGroups } from './decorationGroups.ts';
import { WORLD_SIDE } from './worldLayout.ts';

const [WIDTH, HEIGHT] = [1440, 1260] as const;
/** An area with flowers. It is repeated all over the world, and every second one is mirrored. */
const flowerField = component('FlowerField', WIDTH, HEIGHT, {
  clickThrough: true,
  parts: scatteredPoints(23, [140, 90, WIDTH - 280, HEIGHT - 180]).map((at, i) =>
    picture(flowerGroups[i % flowerGroups.length]!, { ...at, ...(i % 3 ? {} : { scaleX: -1 }) }),
  ),
});

/** Roads and ponds are drawn over the flowers. */
export const flowers: readonly PartSource[] = Array.from({ length: WORLD_SIDE / HEIGHT }, (_, row) =>
  Array.from({ length: WORLD_SIDE / WIDTH }, (_, column) => {
    const isMirrored = (row + column) % 2 === 1;
    return place(flowerField, {
      x: (column + (isMirrored ? 1 : 0)) * WIDTH,
      y: row * HEIGHT,
      ...(isMirrored ? { scaleX: -1 } : {}),
    });
  }),
).flat();
