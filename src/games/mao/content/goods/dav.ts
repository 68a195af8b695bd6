import { component, picture } from '#kit';
import { CAT_BOX } from './cat.ts';
import { GUN_HAND, GUN_SIZE } from './guns.ts';
import { skinPictures } from './skins.ts';

const [left, top, width, height] = CAT_BOX;
const whole = { width, height } as const;
/** The gun hangs before its chest. */
const GUN_SCALE = 0.66;
const HAND = [12, -27] as const;

/** The cat with all that it wears, standing at its feet. Worn pictures are as large as the cat's own. */
export const dav = component('Dav', width, height, {
  anchor: [-left / width, -top / height],
  clickThrough: true,
  parts: [
    picture(null, { name: 'bb', index: 0, ...whole }),
    picture(skinPictures['skin-0']!, { name: 'skin', index: 1, ...whole, anchor: [0, 0] }),
    picture(null, { name: 'hj', index: 2, ...whole }),
    picture(null, { name: 'helmet', index: 3, ...whole }),
    picture(null, {
      name: 'gun',
      index: 4,
      x: HAND[0] - left - GUN_HAND[0] * GUN_SCALE,
      y: HAND[1] - top - GUN_HAND[1] * GUN_SCALE,
      width: GUN_SIZE[0] * GUN_SCALE,
      height: GUN_SIZE[1] * GUN_SCALE,
    }),
  ],
});
