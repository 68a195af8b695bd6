/** All maps are as large, with land to the left and water to the right. */
export const MAP_SIZE = { width: 3400, height: 1250 } as const;
/** Nobody gets further down: stick and buttons cover what lies there. */
export const MAX_WALKING_Y = 1080;
/** The water begins here, on the whole height. */
export const SHORE_X = 1500;
/** The landing place over the water begins here. */
export const LANDING_PLACE_X = 1110;
/** Whoever stands to the right of this, near the edge of the landing place, can throw his line. */
export const MIN_FISHING_X = 1300;
/** How much room somebody takes up on a map. */
export const BODY_SIZE = { width: 56, height: 108 } as const;
