// What covers what on a map. Foes stand in their rows beneath all of it.

/** Light that lies about, and the puff of whoever has fallen. */
export const GROUND_EFFECT_Z_INDEX = 1;
export const PLAYER_Z_INDEX = 2;
export const SWORD_Z_INDEX = 3;
export const ARROW_Z_INDEX = 4;
