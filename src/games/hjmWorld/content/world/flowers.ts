import type { PartSource } from '#kit';
import { component, picture, place, scatteredPoints } from '#kit';
import { meadows } from './groups.ts';
import { SIDE } from './plan.ts';

/** A piece of land with flowers on it; the world is laid out with it, and every other piece lies the other way round. */
const [WIDTH, HEIGHT] = [1440, 1260] as const;
const piece = component('FlowerField', WIDTH, HEIGHT, {
  clickThrough: true,
  parts: scatteredPoints(23, [140, 90, WIDTH - 280, HEIGHT - 180]).map((at, i) =>
    picture(meadows[i % meadows.length]!, { ...at, ...(i % 3 ? {} : { scaleX: -1 }) }),
  ),
});

/** Ways and ponds lie over them. */
export const flowers: readonly PartSource[] = Array.from({ length: SIDE / HEIGHT }, (_, row) =>
  Array.from({ length: SIDE / WIDTH }, (_, column) => {
    const isTurned = (row + column) % 2 === 1;
    return place(piece, {
      x: (column + (isTurned ? 1 : 0)) * WIDTH,
      y: row * HEIGHT,
      ...(isTurned ? { scaleX: -1 } : {}),
    });
  }),
).flat();
