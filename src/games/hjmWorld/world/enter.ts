/*
 * Places a player at a sideways offset from the world's middle, registers it with the world and
 * attaches its scripts.
 */
import { Trail } from '#shell/effects/Trail';
import { SplitScreenCopy } from '#shell/map/SplitScreenCopy';
import { Player } from '../ui/GameHjmWorld.gen.ts';
import type { World } from './World.ts';
import type { HjmwPlayer } from './HjmwPlayer.ts';
import { Rising } from './Rising.ts';

/** Lets somebody come to a piece of land, so far beside its middle. */
export function enter(world: World, script: HjmwPlayer, aside = 0): Player {
  const { x, y } = world.middle;
  const player = world.put(Player.createInstance, x + aside, y);
  // The body and the legs have their own role index, so all three must be set alike.
  player.m_roleIndex.selectedIndex = script.role.index;
  player.m_player.m_roleIndex.selectedIndex = script.role.index;
  player.m_player.m_legs.m_roleIndex.selectedIndex = script.role.index;
  // Each map has its own view of the player, so each gets a separate trail.
  for (const map of world.maps) SplitScreenCopy.of(player, map).addScript(new Trail());
  world.players.push(player);
  player.addScript(script);
  player.addScript(new Rising(script.role, world));
  return player;
}
