/*
 * Composes a small scene of rest from a landscape, a figure and pictures that the arena and the
 * monsters already have.
 */
import { picture } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { monsterPictures } from '../goods/monsters.ts';
import { brazier } from '../world/arena.ts';

/**
 * Built for `PAUSE_FRAME`, so the positions below are within that frame. The negative `scaleX` of
 * the monsters mirrors them.
 */
const landscape = simpleLandscape(PAUSE_FRAME, { sky: '#bfe6fb', hills: '#8fc97a', soil: '#a5d477' });

/** The hero eats at a fire, and two monsters warm themselves at it, too. */
export const pauseScene = landscape.scene(
  'WorldRest',
  landscape.eatingCharacter({ ...cast.red, clothes: 'vest', coatColor: '#e2583f', back: 'pack' }, 150),
  picture(brazier, { x: 250, y: 152, scaleX: 0.8, scaleY: 0.8 }),
  picture(monsterPictures.gw_2!, { x: 338, y: 152, scaleX: -0.9, scaleY: 0.9 }),
  picture(monsterPictures.gw_1!, { x: 420, y: 156, scaleX: -0.9, scaleY: 0.9 }),
);
