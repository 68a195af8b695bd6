/*
 * Scatters decorations in a flattened spiral around a centre. Angles are drawn first and
 * decorations picked after sorting, so changing that order changes the result for the same chance.
 */
import type { Chance } from '../art/index.ts';
import type { PartSource } from '../describe.ts';
import type { Decoration } from './decorationAt.ts';
import { decorationAt } from './decorationAt.ts';

/** Places random decorations close together. Those in front are drawn last. */
export function cluster(
  chance: Chance,
  decorations: readonly Decoration[],
  count: number,
  center: { x: number; y: number },
  spacing: number,
): PartSource[] {
  const positions = Array.from({ length: count }, (_, i) => {
    const angle = i * 2.4 + chance.next();
    // The root keeps the density even; 0.3 holds the first one off the centre, at about 0.55 *
    // spacing.
    const distance = spacing * Math.sqrt(i + 0.3);
    return {
      x: Math.round(center.x + Math.cos(angle) * distance),
      y: Math.round(center.y + Math.sin(angle) * distance * 0.62),
    };
  });
  return positions
    .sort((a, b) => a.y - b.y)
    .map((position) => decorationAt(chance.pick(decorations), position));
}
