import type { PersonLook } from '#kit';

/** The person in the illustrations of the laboratory. */
export const pupil: PersonLook = {
  mood: 'glad',
  hair: 'fringe',
  hairColor: '#5a4038',
  glasses: 'goggles',
  clothes: 'coat',
  coatColor: '#f4f4ee',
  trimColor: '#7a5fd0',
};
