/*
 * Builds the picture for the pause window once, while the module loads: a landscape the size of
 * PAUSE_FRAME, with a slime, a campfire and the eating player on it.
 */
import { campfire, picture } from '#kit';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { hunter } from './figures.ts';
import { monsterPictures } from './monsters.ts';
import { valley } from './palette.ts';

const campLandscape = simpleLandscape(PAUSE_FRAME, { sky: '#cfe0fa', hills: '#8fb4d8', soil: '#8fd3b0' });
const slimePicture = monsterPictures.g1!;
/**
 * Used for the scaling and for y, so the slime's lower edge stays at 150.
 */
const SLIME_SCALE = 0.8;

/** The player eats at a campfire, watched by a slime. */
export const pauseScene = campLandscape.scene(
  'Rest',
  picture(slimePicture, {
    x: 330,
    y: 150 - slimePicture.height * SLIME_SCALE,
    scaleX: SLIME_SCALE,
    scaleY: SLIME_SCALE,
  }),
  picture(campfire(valley), { x: 256, y: 150, scaleX: 0.8, scaleY: 0.8 }),
  campLandscape.eatingCharacter(hunter, 150),
);
