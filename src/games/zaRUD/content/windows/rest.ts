import { picture } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { foePictures } from '../foes.ts';

const land = simpleLandscape(PAUSE_FRAME, { sky: '#ffdcec', hills: '#d9c2f2', soil: '#b8ecc0' });
const chestnut = foePictures[6]!;

/** Nobody comes after him: he has a bite beside the one who always sleeps. */
export const rest = land.scene(
  'Rest',
  picture(chestnut, { x: 330, y: 144, scaleX: 0.8, scaleY: 0.8 }),
  land.eatingCharacter(cast.tamer, 170),
);
