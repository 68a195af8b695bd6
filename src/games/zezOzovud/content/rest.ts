import { picture } from '#kit';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { role } from './figures.ts';
import { goodsPictures } from './goods.ts';
import { orePictures } from './ores.ts';

/** Behind what windows show of the game. */
export const air = { sky: '#ffc49a', hills: '#d99a94', soil: '#e09a6c' } as const;
export const canyon = simpleLandscape(PAUSE_FRAME, air);

/** He has a bite, and his cat digs on. */
export const rest = canyon.scene(
  'Rest',
  picture(orePictures.m3!, { x: 360, y: 146, scaleX: 0.62, scaleY: 0.62 }),
  picture(goodsPictures.pet2!, { x: 216, y: 48 }),
  canyon.eatingCharacter(role, 150),
);
