import type { PersonLook } from '#kit';
import { figures, moved, person } from '#kit';
import { bladePictures } from './goods/arms/blades.ts';
import { GUN_HAND } from './goods/guns.ts';
import { mechaBody, mechaLook } from './mechaLook.ts';
import { bladeBody, shell, transport } from './raid/figures/machines.ts';
import { bossFigures } from './raid/people/bosses.ts';

const soldier = (look: PersonLook): PersonLook => ({
  clothes: 'vest',
  hat: 'soldier',
  boots: '#3a3a3a',
  ...look,
});

export default [
  figures({
    path: 'Dav/soldier',
    body: person({ build: 'stout', carries: 'gun' }),
    skins: {
      sergeant: soldier({ head: 'pig', coat: '#5f7a3c' }),
      desert: soldier({ head: 'pig', skin: '#e8a08a', coat: '#c9a05a', hatColor: '#b08a48' }),
      ox: soldier({ head: 'ox', coat: '#7a5a3c', hat: undefined }),
      navy: soldier({ head: 'ape', coat: '#3f5f8f', hatColor: '#3f5f8f' }),
      raider: soldier({ head: 'pig', coat: '#8f3f3a', hat: 'band', hatColor: '#c8403a' }),
      bull: soldier({ head: 'ox', coat: '#4a5560', hat: undefined, skin: '#6a5a52' }),
    },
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
