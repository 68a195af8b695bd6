// Places in the scene that several of its parts share, px.

/** As wide as the fish swim, with a cliff at each side. */
export const SCENE_WIDTH = 2200;
export const SCENE_HEIGHT = 9200;
/** So much of it is seen at once. */
export const SCREEN_HEIGHT = 720;
/** Where the sea meets the sky. */
export const HORIZON_Y = 330;
/** Where the water begins that the hook sinks through. */
export const WATERLINE_Y = 548;
export const DECK_Y = 470;
/** Here the line goes into the water, and the hook comes back. */
export const HOOK_POINT = { x: 1176, y: 564 };
/** Where guests wait beside the stern. */
export const GUEST_X = 1850;
export const SEA_FLOOR_Y = 9030;
