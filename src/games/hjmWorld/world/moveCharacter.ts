import { walk } from '#shell/map/walk';
import type { Monster, Player } from '../ui/GameHjmWorld.gen.ts';
import type { World } from './World.ts';
import { updateZIndex } from './World.ts';

/** Moves a character by one step. It slides along blocks, and can leave a block that was placed on it. */
export function moveCharacter(world: World, character: Player | Monster, dx: number, dy: number): void {
  if (!dx && !dy) return;
  const { x, y, width, height } = character.boundsInParent();
  const marginX = Math.abs(dx);
  const marginY = Math.abs(dy);
  const reachableArea = {
    x: x - marginX,
    y: y - marginY,
    width: width + 2 * marginX,
    height: height + 2 * marginY,
  };
  walk(character, dx, dy, world.blocks.findSolidBlocksIn(reachableArea));
  updateZIndex(character);
  character.m_ripples.alpha = world.isInPond(character) ? 1 : 0;
}
