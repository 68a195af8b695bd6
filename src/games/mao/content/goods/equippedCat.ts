import { component, picture } from '#kit';
import { CAT_BOX } from './cat.ts';
import { GRIP_POSITION, WEAPON_SIZE } from './guns.ts';
import { skinPictures } from './skins.ts';

const [left, top, width, height] = CAT_BOX;
const fullSize = { width, height } as const;
/** Scale of the gun in front of the cat's chest. */
const GUN_SCALE = 0.66;
const HAND_POSITION = [12, -27] as const;

/**
 * The cat with its skin and equipment: backpack (`bb`), armour (`hj`), helmet and gun. Its feet are at the origin.
 * Pictures of worn equipment have the same size as those of the cat.
 */
export const equippedCat = component('Dav', width, height, {
  anchor: [-left / width, -top / height],
  clickThrough: true,
  parts: [
    picture(null, { name: 'bb', index: 0, ...fullSize }),
    picture(skinPictures['skin-0']!, { name: 'skin', index: 1, ...fullSize, anchor: [0, 0] }),
    picture(null, { name: 'hj', index: 2, ...fullSize }),
    picture(null, { name: 'helmet', index: 3, ...fullSize }),
    picture(null, {
      name: 'gun',
      index: 4,
      x: HAND_POSITION[0] - left - GRIP_POSITION[0] * GUN_SCALE,
      y: HAND_POSITION[1] - top - GRIP_POSITION[1] * GUN_SCALE,
      width: WEAPON_SIZE[0] * GUN_SCALE,
      height: WEAPON_SIZE[1] * GUN_SCALE,
    }),
  ],
});
