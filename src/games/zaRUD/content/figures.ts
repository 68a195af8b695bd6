import type { PersonLook } from '#kit';
import { figures, person } from '#kit';
import { cast } from '#shell/content/cast/cast';

interface Look {
  readonly scale: number;
  readonly wears: PersonLook;
}

/** From the first level to the last: always to be known by the red curls, but each one is larger, and better armed. */
const looks: readonly Look[] = [
  { scale: 0.68, wears: { held: 'bat' } },
  {
    scale: 0.73,
    wears: { hat: 'band', hatColor: '#ffd23c', held: 'hammer', back: 'scarf', backColor: '#ffd23c' },
  },
  {
    scale: 0.78,
    wears: { hat: 'viking', clothes: 'armour', trim: '#ff9a3c', held: 'axe', heldColor: '#8fd8ff' },
  },
  {
    scale: 0.82,
    wears: {
      hat: 'helmet',
      hatColor: '#7a8cf5',
      clothes: 'armour',
      trim: '#7a8cf5',
      held: 'greatsword',
      heldColor: '#c9b8ff',
      back: 'cape',
      backColor: '#7a8cf5',
    },
  },
  {
    scale: 0.87,
    wears: {
      hat: 'wizard',
      hatColor: '#a04fe0',
      clothes: 'robe',
      trim: '#a04fe0',
      held: 'trident',
      heldColor: '#ff7ad0',
      back: 'cape',
      backColor: '#f2679c',
    },
  },
  {
    scale: 0.9,
    wears: {
      hat: 'crown',
      clothes: 'armour',
      coat: '#ffd84a',
      trim: '#ff5f8f',
      held: 'greatsword',
      heldColor: '#ffe45c',
      back: 'wings',
      backColor: '#ffffff',
    },
  },
  {
    scale: 0.9,
    wears: {
      hat: 'circlet',
      clothes: 'space',
      coat: '#1f9f8f',
      trim: '#35d0ff',
      held: 'greatsword',
      heldColor: '#6ff0ff',
      back: 'wings',
      backColor: '#8fe8ff',
    },
  },
];

export default looks.map(({ scale, wears }, i) =>
  figures({
    path: `ZaRUD/role_${i + 1}`,
    body: person({ carries: 'blade' }),
    skins: { plain: { ...cast.tamer, ...wears } },
    actions: { stand: 'stand', run: 'run', strike: 'blade', fall: 'die' },
    scale,
  }),
);
