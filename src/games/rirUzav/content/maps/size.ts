/** Size of all maps. The land is on the left, the water on the right. */
export const MAP_SIZE = { width: 3400, height: 1250 } as const;
/** The player can't walk further down, because the joystick and the buttons cover this area. */
export const MAX_WALKING_Y = 1080;
/** Position of the shore. The water is to the right. */
export const SHORE_X = 1500;
/** Left edge of the landing place. */
export const LANDING_PLACE_X = 1110;
/** The player can throw the line to the right of this position. */
export const MIN_FISHING_X = 1300;
/** Size of the player and other anglers on the map. */
export const BODY_SIZE = { width: 56, height: 108 } as const;
