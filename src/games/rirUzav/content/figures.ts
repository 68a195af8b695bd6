/*
 * Registers one tool-carrying person with six actions in every skin, followed by the figures of
 * the skills.
 */
import { figures, person } from '#kit';
import { skillFigures } from './skills.ts';
import { skins } from './skins.ts';

export default [
  figures({
    path: 'RirUzav/angler',
    body: person({ carries: 'tool' }),
    skins,
    actions: ['stand', 'walk', 'cast', 'wait', 'reel', 'cheer'],
    scale: 0.68,
  }),
  ...skillFigures,
];
