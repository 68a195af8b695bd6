/*
 * Composes a resting scene on one landscape: two waiting figures, a campfire and the king, who is
 * eating.
 */
import { campfire } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { woods } from '../palettes.ts';
import { waits } from '../waits.ts';

/**
 * The scene, the fire and the character are all made through this landscape.
 */
const glade = simpleLandscape(PAUSE_FRAME, { sky: '#c4ecd2', hills: '#6fb56a', soil: '#9bd07a' });

/** She eats by the fire, and nobody bites. */
export const rest = glade.scene(
  'GladeRest',
  waits(2, 346),
  waits(1, 424),
  glade.actor(campfire(woods), 236, 4),
  glade.eatingCharacter(cast.king, 130),
);
