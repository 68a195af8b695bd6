/*
 * Composes the illustration of the pause menu from a landscape and a few actors, with the
 * character in the look of the first skin.
 */
import { beast, chest, figureArt, picture, scaled, tree } from '#kit';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { campusPalette } from '../palette.ts';
import { skinLooks } from './skins.ts';

/**
 * Places its actors by x alone, while the dog needs its own y and a negative scaleX that mirrors
 * it.
 */
const lawn = simpleLandscape(PAUSE_FRAME, { sky: '#a9dcf7', hills: '#7fc46f', soil: '#a3d77f' });

/** The player has lunch on the lawn next to a dog. */
export const pauseScene = lawn.scene(
  'SchoolRest',
  lawn.actor(scaled(0.82, tree(campusPalette)), 84),
  lawn.eatingCharacter(skinLooks.pf_1!, 206),
  picture(figureArt(beast('dog'), {}), { x: 338, y: 146, scaleX: -0.8, scaleY: 0.8 }),
  lawn.actor(chest(campusPalette, true), 436),
);
