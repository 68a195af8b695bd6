// Positions and sizes in the scene that several files need, px.

/** Width of the area in which fish swim, with a cliff on each side. */
export const SCENE_WIDTH = 2200;
export const SCENE_HEIGHT = 9200;
/** Height of the visible part. */
export const SCREEN_HEIGHT = 720;
export const HORIZON_Y = 330;
/** Surface of the water at the boat. */
export const WATERLINE_Y = 548;
export const DECK_Y = 470;
/** Where the fishing line enters the water. The hook starts and ends here. */
export const HOOK_POINT = { x: 1176, y: 564 };
/** Where animals and monsters wait beside the stern. */
export const VISITOR_X = 1850;
export const SEA_FLOOR_Y = 9030;
