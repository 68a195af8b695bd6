import type { ComponentSource } from '#kit';

/** Raid maps, fighters, shots and the screens of a raid. */
export const raidComponents: ComponentSource[] = [];
export const raidPictures = {};
