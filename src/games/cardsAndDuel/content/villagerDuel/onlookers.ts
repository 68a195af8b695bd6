import type { Art, PersonLook } from '#kit';
import { artAt, figureArt, person } from '#kit';

type Build = NonNullable<Parameters<typeof person>[0]>['build'];

/** Build and appearance of the onlookers, and the moment of the cheering animation that is drawn, from 0 to 1. */
const onlookerLooks: readonly (readonly [Build, PersonLook, number])[] = [
  [
    'stout',
    { hat: 'beanie', hatColor: '#e8923f', clothes: 'vest', coatColor: '#7a5fb8', beard: 'full' },
    0.2,
  ],
  ['plain', { hair: 'bun', clothes: 'dress', coatColor: '#e0679a', mood: 'glad' }, 0.45],
  ['child', { hair: 'short', clothes: 'stripes', coatColor: '#4fb3a2', mood: 'glad' }, 0.7],
  [
    'tall',
    { hat: 'straw', clothes: 'shirt', coatColor: '#5f9ad8', trouserColor: '#6b4f36', mood: 'glad' },
    0.6,
  ],
  [
    'plain',
    { hair: 'long', hairColor: '#c9803a', clothes: 'jacket', coatColor: '#f2b84a', mood: 'glad' },
    0.3,
  ],
];

/** Drawings of villagers who watch a duel. */
export const onlookerArts: readonly Art[] = onlookerLooks.map(([build, look, moment]) =>
  artAt(-80, -226, 160, 240, figureArt(person({ build }), look, { move: 'cheer', moment }).svg),
);
