import { SkillId } from '../SkillId.ts';
import { Beam } from './Beam.ts';
import { Ghost, Hook, Projectile } from './projectiles.ts';
import { Bull, Cactus, Dog, DogPack } from './summonedAnimals.ts';
import { VillagerSkillScript } from './VillagerSkillScript.ts';

/** An attack with the weapon. It exists for only one step. */
class WeaponHit extends VillagerSkillScript {
  protected override removeIfFinished(): void {
    this.remove();
  }
}

/** The scripts of the skills, by skill id. All other skills hit the area around the fighter and use the base class. */
const skillScripts: Readonly<Record<number, typeof VillagerSkillScript>> = {
  [SkillId.WeaponAttack]: WeaponHit,
  [SkillId.Hook]: Hook,
  [SkillId.Arrow]: Projectile,
  [SkillId.Egg]: Projectile,
  [SkillId.PitchforkDash]: Projectile,
  [SkillId.Beam]: Beam,
  [SkillId.Cactus]: Cactus,
  [SkillId.FireDash]: Projectile,
  [SkillId.Ghost]: Ghost,
  [SkillId.ShieldDash]: Projectile,
  [SkillId.Bull]: Bull,
  [SkillId.Dog]: Dog,
  [SkillId.DogPack]: DogPack,
};

export const skillScriptOf = (skillId: number): typeof VillagerSkillScript =>
  skillScripts[skillId] ?? VillagerSkillScript;
