import { Trail } from '#shell/effects/Trail';
import { SplitScreenCopy } from '#shell/map/SplitScreenCopy';
import { Player } from '../ui/GameHjmWorld.gen.ts';
import type { Ground } from './Ground.ts';
import type { HjmwPlayer } from './HjmwPlayer.ts';
import { Rising } from './Rising.ts';

/** Lets somebody come to a piece of land, so far beside its middle. */
export function enter(ground: Ground, script: HjmwPlayer, aside = 0): Player {
  const { x, y } = ground.middle;
  const player = ground.put(Player.createInstance, x + aside, y);
  player.m_roleIndex.selectedIndex = script.role.index;
  player.m_player.m_roleIndex.selectedIndex = script.role.index;
  player.m_player.m_legs.m_roleIndex.selectedIndex = script.role.index;
  for (const map of ground.maps) SplitScreenCopy.of(player, map).addScript(new Trail());
  ground.players.push(player);
  player.addScript(script);
  player.addScript(new Rising(script.role, ground));
  return player;
}
