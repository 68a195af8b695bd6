import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import type { Actor } from '#shell/map/Actor';

type Fighter = Actor<DisplayObject> & { readonly isDead: boolean };

/**
 * Minimum distance between two fighters, as a share of their combined width. It is never less than `minPx`, so that
 * their names don't overlap.
 */
const MIN_FIGHTER_DISTANCE = { widthShare: 0.5, minPx: 84 } as const;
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

/** Each of the two fighters moves half of the missing distance. */
function pushApart(fighter: Fighter, otherFighter: Fighter): void {
  stepAside(fighter, otherFighter, 0.5);
  stepAside(otherFighter, fighter, 0.5);
}

/**
 * Moves a fighter one step away from an obstacle that is too close. `ownShare` is the part of the missing distance that
 * this fighter has to cover. The obstacle doesn't move.
 */
export function stepAside(fighter: Fighter, obstacle: Fighter, ownShare = 1): void {
  if (fighter.isDead || obstacle.isDead) return;
  const combinedWidth = fighter.Width + obstacle.Width;
  const minDistance = Math.max(MIN_FIGHTER_DISTANCE.minPx, combinedWidth * MIN_FIGHTER_DISTANCE.widthShare);
  const push = pushVector(fighter.owner, obstacle.owner, minDistance);
  const shareInThisStep = ownShare * MOVE_LERP;
  fighter.owner.moveTo(fighter.X + push.x * shareInThisStep, fighter.Y + push.y * shareInThisStep);
}

/** Returns how far a point has to move away from an obstacle to reach this distance. */
export function pushVector(point: PointData, obstacle: PointData, minDistance: number): PointData {
  // With the same x as the obstacle, the point moves to the right.
  const dx = point.x - obstacle.x || 1;
  const dy = point.y - obstacle.y;
  const distance = Math.hypot(dx, dy * VERTICAL_DISTANCE_FACTOR);
  const neededGrowth = Math.max(0, minDistance / distance - 1);
  return { x: dx * neededGrowth, y: dy * neededGrowth };
}
