import { figureArt, person, scaled } from '#kit';

/** The old man who trades fish. */
export const oldManArt = scaled(
  0.68,
  figureArt(
    person(),
    {
      beard: 'long',
      hairColor: '#f0ece2',
      hat: 'straw',
      clothes: 'robe',
      coatColor: '#8f6fb0',
      trimColor: '#f4e6c0',
      trouserColor: '#6a5a78',
      mood: 'glad',
    },
    { move: 'stand' },
  ),
);
