import { picture } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { monsterPictures } from '../monsters.ts';

const landscape = simpleLandscape(PAUSE_FRAME, { sky: '#ffdcec', hills: '#d9c2f2', soil: '#b8ecc0' });
const sleepingChestnut = monsterPictures[6]!;

/** The player has a snack beside a sleeping monster, a chestnut. This is safe, because monsters never attack first. */
export const pauseScene = landscape.scene(
  'Rest',
  picture(sleepingChestnut, { x: 330, y: 144, scaleX: 0.8, scaleY: 0.8 }),
  landscape.eatingCharacter(cast.tamer, 170),
);
