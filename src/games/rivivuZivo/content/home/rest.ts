import { beast, chest, picture, scaled, still, tree } from '#kit';
import { openAir } from '#shell/content/scenes/openAir';
import { PAUSE } from '#shell/content/scenes/Scene';
import { campus } from '../palette.ts';
import { looks } from './skins.ts';

const yard = openAir(PAUSE, { sky: '#a9dcf7', hills: '#7fc46f', soil: '#a3d77f' });

/** Lunch on the lawn, with a dog that hopes for some of it. */
export const rest = yard.scene(
  'SchoolRest',
  yard.actor(scaled(0.82, tree(campus)), 84),
  yard.eater(looks.pf_1!, 206),
  picture(still(beast('dog'), {}), { x: 338, y: 146, scaleX: -0.8, scaleY: 0.8 }),
  yard.actor(chest(campus, true), 436),
);
