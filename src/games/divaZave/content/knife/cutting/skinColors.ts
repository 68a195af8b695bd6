import { Resvg } from '@resvg/resvg-js';
import type { Color } from '#kit';
import { bellyOf, box, lighter, path, patternOf } from '#kit';
import { outlineOf } from '../fish/drawFish.ts';
import type { Species } from '../fish/species.ts';
import type { Spot } from './Area.ts';

/** Around every drawing of a fish. */
const REACH = 160;
const BYTES = 4;

/** Tells the colour that a fish's skin has at a spot, so that its scales show its stripes and dots. */
export function skinColors(fish: Species): (spot: Spot) => Color {
  const { belly } = outlineOf(fish);
  const colors = [fish.color, bellyOf(fish), ...(fish.marks ? [fish.marks[1]] : [])];
  const skin = box(-REACH, -REACH, REACH * 2, REACH * 2, 0, fish.color) + patternOf(fish);
  const view = `viewBox="${-REACH} ${-REACH} ${REACH * 2} ${REACH * 2}" width="${REACH * 2}" height="${REACH * 2}"`;
  const { pixels } = new Resvg(
    `<svg xmlns="http://www.w3.org/2000/svg" ${view}>${skin}${belly ? path(belly, bellyOf(fish)) : ''}</svg>`,
  ).render();
  return ({ x, y }) => {
    const at = (Math.round(y + REACH) * REACH * 2 + Math.round(x + REACH)) * BYTES;
    const [nearest] = colors.toSorted((a, b) => distance(a, pixels, at) - distance(b, pixels, at));
    return lighter(nearest!, 0.12);
  };
}

const distance = (color: Color, pixels: Uint8Array, at: number): number =>
  [0, 1, 2].reduce(
    (sum, i) => sum + (Number.parseInt(color.slice(1 + i * 2, 3 + i * 2), 16) - pixels[at + i]!) ** 2,
    0,
  );
