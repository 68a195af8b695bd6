import type { PointData } from 'pixi.js';
import type { Belongings } from '../Belongings.ts';
import type { World } from '../world/World.ts';

/** Whether somebody has felled his first tree, and does not know yet that he picks things up by walking over them. */
export function needsPickUpHint({ drops }: World, own: Belongings, player: PointData): boolean {
  const hasCollectedNothing = own.level === 1 && own.coins === 0 && own.bag.length === 1;
  return hasCollectedNothing && drops.hasDropNear(player);
}
