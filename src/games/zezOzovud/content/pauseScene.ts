import { picture } from '#kit';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { roleLook } from './figures.ts';
import { goodsPictures } from './goods.ts';
import { orePictures } from './ores.ts';

/** Colours of the landscape that the pop-up windows show. */
export const windowLandscapeColors = { sky: '#ffc49a', hills: '#d99a94', soil: '#e09a6c' } as const;
export const canyonLandscape = simpleLandscape(PAUSE_FRAME, windowLandscapeColors);

/** The player's figure eats while the cat continues mining. */
export const pauseScene = canyonLandscape.scene(
  'Rest',
  picture(orePictures.m3!, { x: 360, y: 146, scaleX: 0.62, scaleY: 0.62 }),
  picture(goodsPictures.pet2!, { x: 216, y: 48 }),
  canyonLandscape.eatingCharacter(roleLook, 150),
);
