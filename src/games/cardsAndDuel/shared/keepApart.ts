import type { DisplayObject } from '#engine';
import type { Actor } from '#shell/map/Actor';

type Fighter = Actor<DisplayObject> & { readonly isDown: boolean };

/** How much room two fighters leave each other. */
export interface Room {
  /** Of both their widths. */
  readonly share: number;
  /** Names do not cover each other. */
  readonly leastPx: number;
  /** Seen from above, a step to the front covers so many times more than one to the side. */
  readonly slant: number;
}
/** Beside each other, where blows reach. */
const FACING: Room = { share: 0.5, leastPx: 84, slant: 1.5 };
/** Tails and wings reach farther than their bodies do. */
const CROWDED: Room = { share: 0.75, leastPx: 84, slant: 1.25 };
/** So much of the way there they go in each step. */
const PACE = 0.3;

/** Those who go for the same place would hide each other there: they push each other aside. */
export function keepApart(fighters: readonly Fighter[]): void {
  for (let i = 0; i < fighters.length; i++) {
    for (let j = 0; j < i; j++) {
      stepAside(fighters[i]!, fighters[j]!, CROWDED, 0.5);
      stepAside(fighters[j]!, fighters[i]!, CROWDED, 0.5);
    }
  }
}

/** One goes out of the other's place, or a share of the way; the other stays where he stands. */
export function stepAside(one: Fighter, other: Fighter, { share, leastPx, slant } = FACING, part = 1): void {
  if (one.isDown || other.isDown) return;
  const gap = Math.max(leastPx, (one.Width + other.Width) * share);
  // Who stands in the very same place goes to the right, and who stands in a line with others goes around them.
  const dx = one.X - other.X || 1;
  const dy = (one.Y - other.Y || 1) * slant;
  const distance = Math.hypot(dx, dy);
  if (distance >= gap) return;
  const way = (gap / distance - 1) * part * PACE;
  one.owner.moveTo(one.X + dx * way, one.Y + (dy * way) / slant);
}
