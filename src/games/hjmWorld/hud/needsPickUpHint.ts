import type { PointData } from 'pixi.js';
import type { Belongings } from '../Belongings.ts';
import type { World } from '../world/World.ts';

/** Whether the first loot of a new player is still on the ground. They may not know how to pick it up. */
export function needsPickUpHint({ drops }: World, belongings: Belongings, player: PointData): boolean {
  const { level, coins, bag } = belongings;
  const hasCollectedNothing = level === 1 && coins === 0 && bag.length === 1;
  return hasCollectedNothing && drops.hasDropNear(player);
}
