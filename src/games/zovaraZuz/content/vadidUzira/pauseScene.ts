import { cast } from '#shell/content/cast/cast';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { waitingBeast } from '../waitingBeast.ts';

const nightLandscape = simpleLandscape(PAUSE_FRAME, { sky: '#3a2f74', hills: '#54489a', soil: '#8086c2' });

/** The player eats a snack while the first three enemies wait in line. */
export const pauseScene = nightLandscape.scene(
  'NeonRest',
  waitingBeast(1, 270),
  waitingBeast(2, 350),
  waitingBeast(3, 434),
  nightLandscape.eatingCharacter(cast.gamer, 140),
);
