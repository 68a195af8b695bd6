import type { Art } from '#kit';
import { beast, bird, dragon, figureArt, fitted, mirrored, moved, solid } from '#kit';

const SIZE = 76;
const stands = { move: 'stand', without: ['shadow'] };
const horn = moved(14, -40, solid('M-10 0 L0 -50 L10 0 Z', '#ffd03c', { line: 4 }), 24);

/** From the commonest to the one that hardly anybody has. */
const pets: readonly Art[] = [
  figureArt(bird('chick'), {}, stands),
  figureArt(beast('rat'), { color: '#f3b87a', light: '#fff1dc' }, stands),
  figureArt(bird('duck'), { color: '#ffffff', belly: '#ffffff' }, stands),
  figureArt(beast('rabbit'), { color: '#ffc9da', light: '#ffffff' }, stands),
  figureArt(beast('cat'), {}, stands),
  figureArt(beast('pig'), {}, stands),
  figureArt(beast('fox'), {}, stands),
  figureArt(bird('penguin'), {}, stands),
  figureArt(beast('sheep'), { color: '#bfe3ff' }, stands),
  figureArt(beast('horse'), { color: '#ffd9ee', light: '#ffffff' }, { ...stands, worn: { head: horn } }),
  figureArt(beast('tiger'), { color: '#f4f7ff', light: '#ffffff', markColor: '#5a6a9a' }, stands),
  figureArt(dragon(), { color: '#ff7ab8' }, stands),
];

/** They look to the left, as the code that lets them follow expects. */
export const petPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  pets.map(({ svg }, i) => [`pet_${i + 1}`, mirrored(fitted(svg, SIZE, 0))]),
);
