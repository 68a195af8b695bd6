import type { Art } from '#kit';
import { drawSpecies } from './drawFish.ts';
import { speciesByDrawing } from './species.ts';

/**
 * The first seven pictures are numbered from 1, so drawing 0 has the picture `y1`. All others have the number of their
 * drawing.
 */
const pictureNameOf = (drawing: number): string => `y${drawing < 7 ? drawing + 1 : drawing}`;

export const fishPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  [...speciesByDrawing].map(([drawing, fish]) => [pictureNameOf(drawing), drawSpecies(fish)]),
);
