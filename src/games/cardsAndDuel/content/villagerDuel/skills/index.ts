import type { ComponentSource } from '#kit';
import { beam } from './beam.ts';
import { bursts } from './bursts.ts';
import { dashEffects } from './dashEffects.ts';
import { dogPack } from './dogPack.ts';
import { arrow, egg, ghost, grapplingHook } from './projectiles.ts';
import { skillComponent } from './skillComponent.ts';

export { skillPictures } from './skillIcons.ts';

export const skillComponents: readonly ComponentSource[] = [
  // The attack with a weapon. It is invisible, because the fighter's animation shows it.
  skillComponent(0, 130, 130, []),
  grapplingHook,
  arrow,
  egg,
  ...dashEffects,
  ...bursts,
  beam,
  ghost,
  dogPack,
  // The game adds a figure to each of these: cactus, bull and dog.
  skillComponent(11, 90, 110, []),
  skillComponent(15, 300, 160, []),
  skillComponent(16, 120, 146, []),
];
