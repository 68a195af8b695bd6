// The `zIndex` of objects on a map. Enemies are behind all of them.

/** For experience on the ground and the smoke of dead enemies. */
export const GROUND_EFFECT_Z_INDEX = 1;
export const PLAYER_Z_INDEX = 2;
export const SWORD_Z_INDEX = 3;
export const ARROW_Z_INDEX = 4;
