import { Utils } from '#core/Utils';
import { Monster } from '../ui/GameHjmWorld.gen.ts';
import type { Ground } from './Ground.ts';
import type { HjmwMonster } from './HjmwMonster.ts';

/** Lets a monster come so far from the middle of a piece of land, on any side. */
export function spawn(ground: Ground, script: HjmwMonster, distance: number): Monster {
  const { x, y } = ground.middle;
  const angle = Utils.randomAngle();
  const monster = ground.put(
    Monster.createInstance,
    x + distance * Math.cos(angle),
    y + distance * Math.sin(angle),
  );
  monster.addScript(script);
  return monster;
}
