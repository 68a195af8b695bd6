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
      coat: '#8f6fb0',
      trim: '#f4e6c0',
      trousers: '#6a5a78',
      mood: 'glad',
    },
    { move: 'stand' },
  ),
);
