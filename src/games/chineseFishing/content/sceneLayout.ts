/**
 * Positions and sizes in the scene, px. Near both ends are the banks, because the player's thumbs cover the screen
 * there.
 */
export const SCENE_WIDTH = 3240;
export const SCENE_HEIGHT = 720;
export const WATERLINE = 214;

/** The area where fish swim. The boat sails above it. */
export const LAKE_AREA = { x: 360, y: 256, width: 2600, height: 424 } as const;

/** Height of the rod's tip above the water. */
export const ROD_TIP_HEIGHT = 112;

/** Upper edge of the dark water. */
export const DARK_WATER_Y = 452;
