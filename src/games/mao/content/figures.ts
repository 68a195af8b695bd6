/*
 * Lists the moving figures by pairing each path with a body and its skins: soldiers, bosses, melee
 * weapons, the mecha with its shot, and the plane. The melee entries are generated, one for each
 * picture, from its drawing.
 */
import { figures, moved } from '#kit';
import { GRIP_POSITION } from './goods/guns.ts';
import { meleePictures } from './goods/weapons/meleeWeapons.ts';
import { mechaBody, mechaLook } from './mechaLook.ts';
import { meleeWeaponBody, shellBody, transportPlane } from './raid/figures/machines.ts';
import { bossFigures } from './raid/people/bosses.ts';
import { soldierBody, soldiers } from './raid/people/soldiers.ts';

/**
 * In the melee paths `replace` with a string removes just the first hyphen, so `a-1` gives
 * `Dav/a1`. Names that differ only in that hyphen would end up with the same path.
 */
export default [
  figures({
    path: 'Dav/soldier',
    body: soldierBody,
    skins: soldiers,
    actions: ['stand', 'walk'],
  }),
  ...bossFigures,
  // Moves the origin of the drawing to the grip.
  ...Object.entries(meleePictures).map(([name, { svg }]) =>
    figures({
      path: `Dav/${name.replace('-', '')}`,
      body: meleeWeaponBody,
      skins: { blade: moved(-GRIP_POSITION[0], -GRIP_POSITION[1], svg) },
    }),
  ),
  figures({
    path: 'Dav/jijia',
    body: mechaBody,
    skins: { mecha: mechaLook },
    actions: ['stand', 'walk'],
  }),
  figures({ path: 'Dav/jijiaShot', body: shellBody, skins: { shell: '#4fd8ff' } }),
  figures({
    path: 'Dav/feiji',
    body: transportPlane,
    skins: { transport: '#6f8a5a' },
    actions: { feixing: 'fly', fangxia: 'open', qifei: 'rise' },
  }),
];
