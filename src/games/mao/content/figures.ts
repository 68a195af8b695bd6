import { figures, moved } from '#kit';
import { bladePictures } from './goods/arms/blades.ts';
import { GUN_HAND } from './goods/guns.ts';
import { mechaBody, mechaLook } from './mechaLook.ts';
import { bladeBody, shell, transport } from './raid/figures/machines.ts';
import { bossFigures } from './raid/people/bosses.ts';
import { soldierBody, soldiers } from './raid/people/soldiers.ts';

export default [
  figures({
    path: 'Dav/soldier',
    body: soldierBody,
    skins: soldiers,
    actions: ['stand', 'walk'],
  }),
  ...bossFigures,
  // Held by their grips, as in their pictures.
  ...Object.entries(bladePictures).map(([name, { svg }]) =>
    figures({
      path: `Dav/${name.replace('-', '')}`,
      body: bladeBody,
      skins: { blade: moved(-GUN_HAND[0], -GUN_HAND[1], svg) },
    }),
  ),
  figures({
    path: 'Dav/jijia',
    body: mechaBody,
    skins: { mecha: mechaLook },
    actions: ['stand', 'walk'],
  }),
  figures({ path: 'Dav/jijiaShot', body: shell, skins: { shell: '#4fd8ff' } }),
  figures({
    path: 'Dav/feiji',
    body: transport,
    skins: { transport: '#6f8a5a' },
    actions: { feixing: 'fly', fangxia: 'open', qifei: 'rise' },
  }),
];
