/*
 * Composes the picture for a pause window on one landscape: two waiting beasts, a campfire and the
 * king, who is eating.
 */
import { campfire } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { woods } from '../palettes.ts';
import { waitingBeast } from '../waitingBeast.ts';

/**
 * Takes its size from `PAUSE_FRAME`; the scene and its actors are all made through it.
 */
const clearing = simpleLandscape(PAUSE_FRAME, { sky: '#c4ecd2', hills: '#6fb56a', soil: '#9bd07a' });

/** The player eats by the campfire, and the beasts don't attack. */
export const pauseScene = clearing.scene(
  'GladeRest',
  waitingBeast(2, 346),
  waitingBeast(1, 424),
  clearing.actor(campfire(woods), 236, 4),
  clearing.eatingCharacter(cast.king, 130),
);
