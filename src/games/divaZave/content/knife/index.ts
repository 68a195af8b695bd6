import type { ComponentSource } from '#kit';
import { fishPictures } from './fish/pictures.ts';
import { treasurePictures } from './treasures.ts';

/** Cutting and cleaning, knives, rods and hooks, the collection. */
export const knifeComponents: ComponentSource[] = [];
export const knifePictures = { ...fishPictures, ...treasurePictures };
