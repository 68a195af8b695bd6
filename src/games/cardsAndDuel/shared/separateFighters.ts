import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import type { Actor } from '#shell/map/Actor';

type Fighter = Actor<DisplayObject> & { readonly isDead: boolean };

/**
 * Minimum distance between two fighters, as a share of their combined width. It is never less than `minPx`, so that
 * their names don't overlap.
 */
const MIN_DISTANCE = { widthShare: 0.5, minPx: 84 } as const;
/** Vertical distances count more than horizontal ones, because the map is seen from above at an angle. */
const VERTICAL_DISTANCE_FACTOR = 1.5;
/** Share of the missing distance that fighters move per step. */
const MOVE_LERP = 0.3;

/** Moves apart fighters that are so close that they would hide each other. */
export function separateFighters(fighters: readonly Fighter[]): void {
  for (let i = 0; i < fighters.length; i++) {
    for (let j = 0; j < i; j++) pushApart(fighters[i]!, fighters[j]!);
  }
}

function pushApart(one: Fighter, other: Fighter): void {
  stepAside(one, other, 0.5);
  stepAside(other, one, 0.5);
}

/** Moves the first fighter away from the second one, who doesn't move. */
export function stepAside(one: Fighter, other: Fighter, share = 1): void {
  if (one.isDead || other.isDead) return;
  const minDistance = Math.max(MIN_DISTANCE.minPx, (one.Width + other.Width) * MIN_DISTANCE.widthShare);
  const push = pushVector(one.owner, other.owner, minDistance);
  one.owner.moveTo(one.X + push.x * share * MOVE_LERP, one.Y + push.y * share * MOVE_LERP);
}

/** Returns how far the first point has to move away from the second one to reach this distance. */
export function pushVector(one: PointData, other: PointData, minDistance: number): PointData {
  // If both points are equal, the first one moves to the right.
  const [dx, dy] = [one.x - other.x || 1, one.y - other.y];
  const missingShare = Math.max(0, minDistance / Math.hypot(dx, dy * VERTICAL_DISTANCE_FACTOR) - 1);
  return { x: dx * missingShare, y: dy * missingShare };
}
