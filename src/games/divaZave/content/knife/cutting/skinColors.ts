import { Resvg } from '@resvg/resvg-js';
import type { Color } from '#kit';
import { bellyColorOf, box, drawMarkings, lighter, path } from '#kit';
import { outlineOf } from '../fish/drawFish.ts';
import type { Species } from '../fish/species.ts';
import type { Point } from './Area.ts';

/** Half the width and height of an image that fits every fish, px. */
const HALF_SIZE = 160;
const BYTES_PER_PIXEL = 4;

/**
 * Returns a function that looks up the colour of a fish's skin at a point, so that its scales
 * show its stripes and dots.
 */
export function skinColorPicker(fish: Species): (point: Point) => Color {
  const { belly } = outlineOf(fish);
  const colors = [fish.color, bellyColorOf(fish), ...(fish.marks ? [fish.marks[1]] : [])];
  const skin = box(-HALF_SIZE, -HALF_SIZE, HALF_SIZE * 2, HALF_SIZE * 2, 0, fish.color) + drawMarkings(fish);
  const viewAttributes = `viewBox="${-HALF_SIZE} ${-HALF_SIZE} ${HALF_SIZE * 2} ${HALF_SIZE * 2}" width="${HALF_SIZE * 2}" height="${HALF_SIZE * 2}"`;
  const { pixels } = new Resvg(
    `<svg xmlns="http://www.w3.org/2000/svg" ${viewAttributes}>${skin}${belly ? path(belly, bellyColorOf(fish)) : ''}</svg>`,
  ).render();
  return ({ x, y }) => {
    const pixelIndex =
      (Math.round(y + HALF_SIZE) * HALF_SIZE * 2 + Math.round(x + HALF_SIZE)) * BYTES_PER_PIXEL;
    const [nearest] = colors.toSorted(
      (a, b) => colorDistance(a, pixels, pixelIndex) - colorDistance(b, pixels, pixelIndex),
    );
    return lighter(nearest!, 0.12);
  };
}

const colorDistance = (color: Color, pixels: Uint8Array, pixelIndex: number): number =>
  [0, 1, 2].reduce(
    (sum, i) => sum + (Number.parseInt(color.slice(1 + i * 2, 3 + i * 2), 16) - pixels[pixelIndex + i]!) ** 2,
    0,
  );
