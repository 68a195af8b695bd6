import type { Chance } from '../art/index.ts';
import type { PartSource } from '../describe.ts';
import type { Decoration } from './decorationAt.ts';
import { decorationAt } from './decorationAt.ts';

/** In radians. Points spread evenly around a centre if each one is turned by this angle from the one before. */
const GOLDEN_ANGLE = 2.4;
/** Maps are seen from an angle, so a group is less high than wide. */
const HEIGHT_PER_WIDTH = 0.62;

/** Places random decorations close together. Those in front are drawn last. */
export function decorationCluster(
  chance: Chance,
  decorations: readonly Decoration[],
  count: number,
  center: { x: number; y: number },
  spacing: number,
): PartSource[] {
  const positions = Array.from({ length: count }, (_, i) => {
    const angle = i * GOLDEN_ANGLE + chance.next();
    const distance = spacing * Math.sqrt(i + 0.3);
    return {
      x: Math.round(center.x + Math.cos(angle) * distance),
      y: Math.round(center.y + Math.sin(angle) * distance * HEIGHT_PER_WIDTH),
    };
  });
  return positions
    .sort((a, b) => a.y - b.y)
    .map((position) => decorationAt(chance.pick(decorations), position));
}
