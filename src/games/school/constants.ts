/** So many oddities a room holds at most. */
export const MAX_ANOMALIES_PER_ROOM = 2;
/** What the task asks for where monsters walk. */
export const TASK_GOODS_ID = 4001;
/** Guns and dresses of this quality and better are never found, only bought. */
export const MIN_SHOP_ONLY_QUALITY = 3;
/** Pixels a step. */
export const MOVE_SPEED = 5;
/** Where the feet of all stand. */
export const GROUND_Y = 542;
/** So much of the floor is seen beneath a map, px: whoever stands at its left end stands over the stick. */
export const MAP_MARGINS = { below: 46 } as const;
export const HP_MAX = 200;
/** So many entries the bag has room for. */
export const BAG_MAX_NUM = 30;
/** Paid for a video, and for each oddity that was found. */
export const VIDEO_CASH = 10000;
export const FIND_CASH = 500;
