import type { Art } from '../art/index.ts';
import { Chance } from '../art/index.ts';
import type { PartSource } from '../describe.ts';
import { picture } from '../describe.ts';

/** Of its width a thing keeps so much for itself. */
const SPREAD = 0.9;
/** Of the height of what stands in front, the row behind it lies so much further back. */
const BACK = 0.7;
/** Nobody planted them in a line, px. */
const OFF = 6;

/** The tallest in the middle, lower ones to both sides. */
const mound = (things: readonly Art[]) => [
  ...things.filter((_, i) => i % 2).reverse(),
  ...things.filter((_, i) => i % 2 === 0),
];

/** Things that grow beside each other in two loose rows: the tall ones behind, none hidden by another. */
export function flowerBed(
  seed: number,
  of: readonly Art[],
  count: number,
  at: { x: number; y: number },
): PartSource[] {
  const chance = new Chance(seed);
  // In turn, so that each bed is mixed, and none like the one before.
  const things = Array.from({ length: count }, (_, i) => of[(seed + i) % of.length]!).sort(
    (a, b) => b.height - a.height,
  );
  const behind = Math.floor(count / 2);
  const front = things.slice(behind);
  const depth = front[0]!.height * BACK;
  const row = (list: readonly Art[], y: number) => {
    const width = list.reduce((sum, thing) => sum + thing.width * SPREAD, 0);
    let x = at.x - width / 2;
    return mound(list).map((thing) => {
      const half = (thing.width * SPREAD) / 2;
      x += 2 * half;
      return picture(thing, { x: Math.round(x - half), y: Math.round(y + chance.between(-OFF, OFF)) });
    });
  };
  return [...row(things.slice(0, behind), at.y - depth / 2), ...row(front, at.y + depth / 2)];
}
