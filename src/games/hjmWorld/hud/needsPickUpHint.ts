import type { PointData } from 'pixi.js';
import type { Belongings } from '../Belongings.ts';
import type { World } from '../world/World.ts';

/**
 * Whether the first loot of a new player is still on the ground. They may not know yet that they pick things up by
 * walking over them.
 */
export function needsPickUpHint({ drops }: World, own: Belongings, player: PointData): boolean {
  const hasCollectedNothing = own.level === 1 && own.coins === 0 && own.bag.length === 1;
  return hasCollectedNothing && drops.hasDropNear(player);
}
