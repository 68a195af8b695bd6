import type { PersonLook } from '#kit';
import { figures, person } from '#kit';
import { casing } from './run/casing.ts';
import { smoke } from './run/smoke.ts';

/** Who hangs about at home, each busy with something of his own. */
const friends: readonly (readonly [move: string, look: PersonLook])[] = [
  [
    'stand',
    {
      hair: 'ponytail',
      hairColor: '#7a3f2a',
      clothes: 'dress',
      coat: '#ff7f9e',
      trim: '#ffffff',
      mood: 'glad',
    },
  ],
  [
    'cheer',
    { hat: 'cap', hatColor: '#ff8a2b', clothes: 'sport', coat: '#4c9f5a', trousers: '#4f6a9a', mood: 'glad' },
  ],
  [
    'eat',
    {
      hair: 'curly',
      hairColor: '#a5502f',
      clothes: 'hoodie',
      coat: '#f0b83a',
      trousers: '#5a62b8',
      held: 'food',
    },
  ],
  [
    'dig',
    {
      hat: 'miner',
      clothes: 'overalls',
      coat: '#3f78c9',
      trim: '#ff8a4d',
      trousers: '#3f78c9',
      held: 'shovel',
    },
  ],
  [
    'walk',
    {
      hair: 'fringe',
      hairColor: '#33384a',
      glasses: 'round',
      clothes: 'suit',
      coat: '#4a5a7a',
      held: 'book',
    },
  ],
];

const body = person();

export default [
  ...friends.map(([move, look], i) =>
    figures({ path: `RivivuZivo/${i + 1}`, body, skins: { friend: look }, actions: [move], scale: 0.9 }),
  ),
  figures({ path: 'RivivuZivo/yan', body: smoke, skins: { green: '#4fe39a' } }),
  figures({ path: 'Dav/danke', body: casing, skins: { brass: null } }),
];
