import { cast } from '#shell/content/cast/cast';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { waits } from '../waits.ts';

const night = simpleLandscape(PAUSE_FRAME, { sky: '#3a2f74', hills: '#54489a', soil: '#8086c2' });

/** He has a bite, and the first beasts wait in line. */
export const rest = night.scene(
  'NeonRest',
  waits(1, 270),
  waits(2, 350),
  waits(3, 434),
  night.eatingCharacter(cast.gamer, 140),
);
