import type { Art } from '#kit';
import { drawSpecies } from './drawFish.ts';
import { speciesByDrawing } from './species.ts';

/**
 * The first seven pictures are numbered from 1, so drawing 0 has the picture `y1`. All others have the number of their
 * drawing.
 */
const pictureNameOf = (drawingNumber: number): string =>
  `y${drawingNumber < 7 ? drawingNumber + 1 : drawingNumber}`;

export const fishPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  [...speciesByDrawing].map(([drawingNumber, fish]) => [pictureNameOf(drawingNumber), drawSpecies(fish)]),
);
