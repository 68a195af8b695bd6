/*
 * Puts a player on the maps of a world, gives it the look of its role, and attaches the scripts
 * that drive it.
 */
import { Trail } from '#shell/effects/Trail';
import { SplitScreenCopy } from '#shell/map/SplitScreenCopy';
import { Player } from '../ui/GameHjmWorld.gen.ts';
import type { HjmwPlayer } from './HjmwPlayer.ts';
import { LevelUpEffects } from './LevelUpEffects.ts';
import type { World } from './World.ts';

/** Adds a player near the middle of the map. */
export function addPlayer(world: World, script: HjmwPlayer, offsetX = 0): Player {
  const { x, y } = world.center;
  const player = world.addCharacter(Player.createInstance, x + offsetX, y);
  const { m_player: body } = player;
  // The first and the second player look different.
  for (const part of [player, body, body.m_legs]) part.m_roleIndex.selectedIndex = script.role.index;
  // Needs the copies that addCharacter has just made. With a split screen, each view gets its own
  // trail.
  const playerOnEachMap = world.maps.map((map) => SplitScreenCopy.of(player, map));
  for (const view of playerOnEachMap) view.addScript(new Trail());
  world.players.push(player);
  player.addScript(script);
  // Remembers the level at this moment, so only later rises are celebrated.
  player.addScript(new LevelUpEffects(script.role, world));
  return player;
}
