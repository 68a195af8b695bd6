import type { ComponentSource } from '#kit';
import { SkillId } from '../../../villagerDuel/SkillId.ts';
import { beam } from './beam.ts';
import { bursts } from './bursts.ts';
import { dashEffects } from './dashEffects.ts';
import { dogPack } from './dogPack.ts';
import { arrow, egg, ghost, grapplingHook } from './projectiles.ts';
import { skillComponent } from './skillComponent.ts';

export { skillPictures } from './skillIcons.ts';

export const skillComponents: readonly ComponentSource[] = [
  // The attack with a weapon. It is invisible, because the fighter's animation shows it.
  skillComponent(SkillId.WeaponAttack, 130, 130, []),
  grapplingHook,
  arrow,
  egg,
  ...dashEffects,
  ...bursts,
  beam,
  ghost,
  dogPack,
  // The game adds a figure to each of these: cactus, bull and dog.
  skillComponent(SkillId.Cactus, 90, 110, []),
  skillComponent(SkillId.Bull, 300, 160, []),
  skillComponent(SkillId.Dog, 120, 146, []),
];
