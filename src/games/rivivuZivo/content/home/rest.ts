import { beast, chest, figureArt, picture, scaled, tree } from '#kit';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { campus } from '../palette.ts';
import { looks } from './skins.ts';

const yard = simpleLandscape(PAUSE_FRAME, { sky: '#a9dcf7', hills: '#7fc46f', soil: '#a3d77f' });

/** Lunch on the lawn, with a dog that hopes for some of it. */
export const rest = yard.scene(
  'SchoolRest',
  yard.actor(scaled(0.82, tree(campus)), 84),
  yard.eatingCharacter(looks.pf_1!, 206),
  picture(figureArt(beast('dog'), {}), { x: 338, y: 146, scaleX: -0.8, scaleY: 0.8 }),
  yard.actor(chest(campus, true), 436),
);
