import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import type { Actor } from '#shell/map/Actor';

type Fighter = Actor<DisplayObject> & { readonly isDead: boolean };

/** How near two fighters stand, by their width, and at least, so that their names do not cover each other. */
const MIN_DISTANCE = { widthShare: 0.5, minPx: 84 } as const;
/** Seen from above at a slant, a step to the front covers more than one to the side. */
const VERTICAL_DISTANCE_FACTOR = 1.5;
/** So much of the way there they go in each step. */
const MOVE_LERP = 0.3;

/** Those who go for the same place would hide each other there: they push each other aside. */
export function separateFighters(fighters: readonly Fighter[]): void {
  for (let i = 0; i < fighters.length; i++) {
    for (let j = 0; j < i; j++) pushApart(fighters[i]!, fighters[j]!);
  }
}

function pushApart(one: Fighter, other: Fighter): void {
  stepAside(one, other, 0.5);
  stepAside(other, one, 0.5);
}

/** One goes out of the other's place, or a share of the way; the other stays where he stands. */
export function stepAside(one: Fighter, other: Fighter, share = 1): void {
  if (one.isDead || other.isDead) return;
  const minDistance = Math.max(MIN_DISTANCE.minPx, (one.Width + other.Width) * MIN_DISTANCE.widthShare);
  const push = pushVector(one.owner, other.owner, minDistance);
  one.owner.moveTo(one.X + push.x * share * MOVE_LERP, one.Y + push.y * share * MOVE_LERP);
}

/** How far one is from standing so far from another one as they need. */
export function pushVector(one: PointData, other: PointData, minDistance: number): PointData {
  // Who stands in the very same place goes to the right.
  const [dx, dy] = [one.x - other.x || 1, one.y - other.y];
  const missingShare = Math.max(0, minDistance / Math.hypot(dx, dy * VERTICAL_DISTANCE_FACTOR) - 1);
  return { x: dx * missingShare, y: dy * missingShare };
}
