/** All maps are as large, with land to the left and water to the right. */
export const MAP = { width: 3400, height: 1250 } as const;
/** Nobody gets further down: stick and buttons cover what lies there. */
export const WALKED = 1080;
/** The water begins here, on the whole height. */
export const SHORE_X = 1500;
/** The landing place over the water begins here. */
export const LANDING_FROM = 1110;
/** Whoever stands to the right of this, near the edge of the landing place, can throw his line. */
export const FISHING_X = 1300;
/** How much room somebody takes up on a map. */
export const BODY = { width: 56, height: 108 } as const;
