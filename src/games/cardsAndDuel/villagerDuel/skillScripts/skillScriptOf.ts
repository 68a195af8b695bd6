import { Beam } from './Beam.ts';
import { Ghost, Hook, Projectile } from './projectiles.ts';
import { Bull, Cactus, Dog, Pack } from './summonedAnimals.ts';
import { VillagerSkillScript } from './VillagerSkillScript.ts';

/** An attack with the weapon. It exists for only one step. */
class WeaponHit extends VillagerSkillScript {
  protected override removeIfFinished(): void {
    this.remove();
  }
}

/** The scripts of the skills, by skill id. All other skills hit the area around the fighter and use the base class. */
const skillScripts: Readonly<Record<number, typeof VillagerSkillScript>> = {
  0: WeaponHit,
  1: Hook,
  2: Projectile,
  6: Projectile,
  7: Projectile,
  10: Beam,
  11: Cactus,
  12: Projectile,
  13: Ghost,
  14: Projectile,
  15: Bull,
  16: Dog,
  17: Pack,
};

export const skillScriptOf = (skillId: number): typeof VillagerSkillScript =>
  skillScripts[skillId] ?? VillagerSkillScript;
