import type { ComponentSource } from '#kit';
import { beam } from './beam.ts';
import { bursts } from './bursts.ts';
import { pack } from './pack.ts';
import { rushes } from './rushes.ts';
import { skill } from './skill.ts';
import { arrow, egg, ghost, grapple } from './thrown.ts';

export { skillPictures } from './signs.ts';

export const skillComponents: readonly ComponentSource[] = [
  // The blow of a weapon: the fighter himself shows it.
  skill(0, 130, 130, []),
  grapple,
  arrow,
  egg,
  ...rushes,
  ...bursts,
  beam,
  ghost,
  pack,
  // Figures stand in these: cactus, bull and dog.
  skill(11, 90, 110, []),
  skill(15, 300, 160, []),
  skill(16, 120, 146, []),
];
