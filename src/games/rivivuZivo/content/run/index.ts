import type { ComponentSource } from '#kit';

/** Maps, people, boxes and the screens of a run. */
export const runComponents: ComponentSource[] = [];
export const runPictures = {};
