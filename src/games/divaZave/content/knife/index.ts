import type { ComponentSource } from '#kit';

/** Cutting and cleaning, knives, rods and hooks, the collection. */
export const knifeComponents: ComponentSource[] = [];
export const knifePictures = {};
