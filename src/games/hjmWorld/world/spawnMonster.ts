import { Utils } from '#core/Utils';
import { Monster } from '../ui/GameHjmWorld.gen.ts';
import type { HjmwMonster } from './HjmwMonster.ts';
import type { World } from './World.ts';

/** Adds a monster at this distance from the middle of the map, in a random direction. */
export function spawnMonster(world: World, script: HjmwMonster, distance: number): Monster {
  const { x, y } = world.center;
  const angle = Utils.randomAngle();
  const monster = world.addCharacter(
    Monster.createInstance,
    x + distance * Math.cos(angle),
    y + distance * Math.sin(angle),
  );
  monster.addScript(script);
  return monster;
}
