/*
 * Composes a scene of the player eating at a campfire beside a slime, built once while the module
 * loads.
 */
import { campfire, picture } from '#kit';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { hunter } from './figures.ts';
import { foePictures } from './foes.ts';
import { valley } from './palette.ts';

const camp = simpleLandscape(PAUSE_FRAME, { sky: '#cfe0fa', hills: '#8fb4d8', soil: '#8fd3b0' });
/**
 * The `!` checks nothing at run time: without a picture under g1, reading slime.height below would
 * throw during loading.
 */
const slime = foePictures.g1!;
const SLIME_SIZE = 0.8;

/** He eats by the fire of his village, and a slime would like some. */
export const rest = camp.scene(
  'Rest',
  picture(slime, { x: 330, y: 150 - slime.height * SLIME_SIZE, scaleX: SLIME_SIZE, scaleY: SLIME_SIZE }),
  picture(campfire(valley), { x: 256, y: 150, scaleX: 0.8, scaleY: 0.8 }),
  camp.eatingCharacter(hunter, 150),
);
