import { walk } from '#shell/map/walk';
import type { Monster, Player } from '../ui/GameHjmWorld.gen.ts';
import type { World } from './World.ts';
import { showInRow } from './World.ts';

/** A step of somebody whom blocks stop: he slides along them, and out of one that was put up on him. */
export function stepOn(world: World, walker: Player | Monster, dx: number, dy: number): void {
  if (!dx && !dy) return;
  const { x, y, width, height } = walker.boundsInParent();
  const [reachX, reachY] = [Math.abs(dx), Math.abs(dy)];
  const reached = {
    x: x - reachX,
    y: y - reachY,
    width: width + 2 * reachX,
    height: height + 2 * reachY,
  };
  walk(walker, dx, dy, world.blocks.wallsIn(reached));
  showInRow(walker);
  walker.m_ripples.alpha = world.isInPond(walker) ? 1 : 0;
}
