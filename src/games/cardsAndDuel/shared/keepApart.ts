import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import type { Actor } from '#shell/map/Actor';

type Fighter = Actor<DisplayObject> & { readonly isDown: boolean };

/** How near two fighters stand, by their width, and at least, so that their names do not cover each other. */
const GAP = { share: 0.5, leastPx: 84 } as const;
/** Seen from above at a slant, a step to the front covers more than one to the side. */
const SLANT = 1.5;
/** So much of the way there they go in each step. */
const PACE = 0.3;

/** Those who go for the same place would hide each other there: they push each other aside. */
export function keepApart(fighters: readonly Fighter[]): void {
  for (let i = 0; i < fighters.length; i++) {
    for (let j = 0; j < i; j++) push(fighters[i]!, fighters[j]!);
  }
}

function push(one: Fighter, other: Fighter): void {
  stepAside(one, other, 0.5);
  stepAside(other, one, 0.5);
}

/** One goes out of the other's place, or a share of the way; the other stays where he stands. */
export function stepAside(one: Fighter, other: Fighter, share = 1): void {
  if (one.isDown || other.isDown) return;
  const gap = Math.max(GAP.leastPx, (one.Width + other.Width) * GAP.share);
  const way = wayOut(one.owner, other.owner, gap);
  one.owner.moveTo(one.X + way.x * share * PACE, one.Y + way.y * share * PACE);
}

/** How far one is from standing so far from another one as they need. */
export function wayOut(one: PointData, other: PointData, gap: number): PointData {
  // Who stands in the very same place goes to the right.
  const [dx, dy] = [one.x - other.x || 1, one.y - other.y];
  const part = Math.max(0, gap / Math.hypot(dx, dy * SLANT) - 1);
  return { x: dx * part, y: dy * part };
}
