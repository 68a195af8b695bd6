import type { Chance } from '../art/index.ts';
import type { PartSource } from '../describe.ts';
import type { Decoration } from './decorationAt.ts';
import { decorationAt } from './decorationAt.ts';

/** Things of some kinds that stand together, those in front drawn last. */
export function cluster(
  chance: Chance,
  of: readonly Decoration[],
  count: number,
  at: { x: number; y: number },
  apart: number,
): PartSource[] {
  const around = Array.from({ length: count }, (_, i) => {
    const angle = i * 2.4 + chance.next();
    const far = apart * Math.sqrt(i + 0.3);
    return {
      x: Math.round(at.x + Math.cos(angle) * far),
      y: Math.round(at.y + Math.sin(angle) * far * 0.62),
    };
  });
  return around.sort((a, b) => a.y - b.y).map((place) => decorationAt(chance.pick(of), place));
}
