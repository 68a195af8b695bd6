export const MAX_ANOMALIES_PER_ROOM = 2;
/** The diary page that the player has to find in the mode with monsters. */
export const TASK_GOODS_ID = 4001;
/** Guns and clothes of this quality or better can only be bought, not found. */
export const MIN_SHOP_ONLY_QUALITY = 3;
/** Pixels per step. */
export const MOVE_SPEED = 5;
/** The height at which all characters walk, from the top of the map. */
export const GROUND_Y = 542;
/** Shows more of the floor below a map, so that the joystick doesn't cover a character at the left end. In pixels. */
export const MAP_MARGINS = { below: 46 } as const;
export const HP_MAX = 200;
/** Maximum number of entries in the bag. */
export const BAG_MAX_NUM = 30;
/** Coins for watching a video. */
export const VIDEO_CASH = 10000;
/** Coins for each correctly marked anomaly or found diary page. */
export const FIND_CASH = 500;
