import type { Art } from '#kit';
import { beast, bird, dragon, fitted, mirrored, moved, solid, still } from '#kit';

const SIZE = 76;
const stands = { move: 'stand', without: ['shadow'] };
const horn = moved(14, -40, solid('M-10 0 L0 -50 L10 0 Z', '#ffd03c', { line: 4 }), 24);

/** From the commonest to the one that hardly anybody has. */
const pets: readonly Art[] = [
  still(bird('chick'), {}, stands),
  still(beast('rat'), { color: '#f3b87a', light: '#fff1dc' }, stands),
  still(bird('duck'), { color: '#ffffff', belly: '#ffffff' }, stands),
  still(beast('rabbit'), { color: '#ffc9da', light: '#ffffff' }, stands),
  still(beast('cat'), {}, stands),
  still(beast('pig'), {}, stands),
  still(beast('fox'), {}, stands),
  still(bird('penguin'), {}, stands),
  still(beast('sheep'), { color: '#bfe3ff' }, stands),
  still(beast('horse'), { color: '#ffd9ee', light: '#ffffff' }, { ...stands, worn: { head: horn } }),
  still(beast('tiger'), { color: '#f4f7ff', light: '#ffffff', markColor: '#5a6a9a' }, stands),
  still(dragon(), { color: '#ff7ab8' }, stands),
];

/** They look to the left, as the code that lets them follow expects. */
export const petPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  pets.map(({ svg }, i) => [`pet_${i + 1}`, mirrored(fitted(svg, SIZE, 0))]),
);
