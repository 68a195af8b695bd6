// What covers what on a map. Foes stand in their rows beneath all of it.

/** Light that lies about, and the puff of whoever has fallen. */
export const LEFT_BEHIND = 1;
export const PLAYER = 2;
export const SWORDS = 3;
export const ARROW = 4;
