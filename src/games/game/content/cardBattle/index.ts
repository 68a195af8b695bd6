import type { ComponentSource } from '#kit';

/** The card battle: its screens, maps, hero and cards. */
export const cardBattleComponents: ComponentSource[] = [];
export const cardBattlePictures = {};
