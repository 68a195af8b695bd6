import { Beam } from './Beam.ts';
import { Bull, Cactus, Dog, Pack } from './helpers.ts';
import { Ghost, Hook, Missile } from './missiles.ts';
import { VillagerSkillScript } from './VillagerSkillScript.ts';

/** The blow of a weapon: it hits at once or not at all. */
class Blow extends VillagerSkillScript {
  protected override endIfSpent(): void {
    this.remove();
  }
}

/** By the skill's number. What is not here bursts around its caster. */
const strikes: Readonly<Record<number, typeof VillagerSkillScript>> = {
  0: Blow,
  1: Hook,
  2: Missile,
  6: Missile,
  7: Missile,
  10: Beam,
  11: Cactus,
  12: Missile,
  13: Ghost,
  14: Missile,
  15: Bull,
  16: Dog,
  17: Pack,
};

export const strikeOf = (skillId: number): typeof VillagerSkillScript =>
  strikes[skillId] ?? VillagerSkillScript;
