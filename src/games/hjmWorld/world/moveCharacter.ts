import { walk } from '#shell/map/walk';
import type { Monster, Player } from '../ui/GameHjmWorld.gen.ts';
import type { World } from './World.ts';
import { updateZIndex } from './World.ts';

/**
 * Moves a character by one step. Blocks stop it, but it can slide along them, and can leave a block that was placed on
 * it.
 */
export function moveCharacter(world: World, character: Player | Monster, dx: number, dy: number): void {
  if (!dx && !dy) return;
  const { x, y, width, height } = character.boundsInParent();
  const [distanceX, distanceY] = [Math.abs(dx), Math.abs(dy)];
  const checkedArea = {
    x: x - distanceX,
    y: y - distanceY,
    width: width + 2 * distanceX,
    height: height + 2 * distanceY,
  };
  walk(character, dx, dy, world.blocks.findSolidBlocksIn(checkedArea));
  updateZIndex(character);
  character.m_ripples.alpha = world.isInPond(character) ? 1 : 0;
}
