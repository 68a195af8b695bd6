/** Where things lie in the scene, px. The thumbs lie over its banks: nothing swims there. */
export const SCENE_WIDTH = 3240;
export const SCENE_HEIGHT = 720;
export const WATERLINE = 214;

/** Where fish swim, and over which the boat sails. */
export const LAKE_AREA = { x: 360, y: 256, width: 2600, height: 424 } as const;

/** The tip of the rod above the water. */
export const ROD_TIP_HEIGHT = 112;

/** Where the dark water begins. */
export const DARK_WATER_Y = 452;
