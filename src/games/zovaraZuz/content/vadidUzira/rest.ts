import { cast } from '#shell/content/cast/cast';
import { openAir } from '#shell/content/scenes/openAir';
import { PAUSE } from '#shell/content/scenes/Scene';
import { waits } from '../waits.ts';

const night = openAir(PAUSE, { sky: '#3a2f74', hills: '#54489a', soil: '#8086c2' });

/** He has a bite, and the first beasts wait in line. */
export const rest = night.scene(
  'NeonRest',
  waits(1, 270),
  waits(2, 350),
  waits(3, 434),
  night.eater(cast.gamer, 140),
);
