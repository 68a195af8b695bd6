import { Utils } from '#core/Utils';
import { Monster } from '../ui/GameHjmWorld.gen.ts';
import type { HjmwMonster } from './HjmwMonster.ts';
import type { World } from './World.ts';

/** Adds a monster at this distance from the middle of the map, in a random direction. */
export function spawnMonster(world: World, script: HjmwMonster, distance: number): Monster {
  const angle = Utils.randomAngle();
  const x = world.center.x + distance * Math.cos(angle);
  const y = world.center.y + distance * Math.sin(angle);
  const monster = world.addCharacter(Monster.createInstance, x, y);
  monster.addScript(script);
  return monster;
}
