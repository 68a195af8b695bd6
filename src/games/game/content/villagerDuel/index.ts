import type { ComponentSource } from '#kit';

/** The duel of the villagers: its screens, arena and skills. */
export const villagerDuelComponents: ComponentSource[] = [];
export const villagerDuelPictures = {};
