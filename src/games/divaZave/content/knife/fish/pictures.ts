import type { Art } from '#kit';
import { drawSpecies } from './drawFish.ts';
import { speciesByDrawing } from './species.ts';

/** The pictures of the first seven drawings are numbered from 1, their cutting views from 0. */
const pictureNameOf = (drawing: number): string => `y${drawing < 7 ? drawing + 1 : drawing}`;

export const fishPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  [...speciesByDrawing].map(([drawing, fish]) => [pictureNameOf(drawing), drawSpecies(fish)]),
);
