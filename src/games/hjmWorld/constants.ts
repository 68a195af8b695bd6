// Values that players notice. Speeds are in pixels per step, ranges in pixels.

/** Maximum hit points at level 1. Each further level adds the same number. */
export const HJMW_BASE_HP = 50;
/** Hit points that a player recovers per interval. */
export const HJMW_REGEN_HP = 5;
export const HJMW_REGEN_INTERVAL_MS = 5000;
/** Added to the attack value of every weapon. */
export const HJMW_ATK_BONUS = 5;
export const HJMW_ROLE_SPEED = 5;
export const HJMW_SPRINT_SPEED = 15;
export const HJMW_SPRINT_DURATION_MS = 500;
export const HJMW_SPRINT_COOLDOWN_S = 10;

export const HJMW_MONSTER_SPEED = 3;
/** A monster starts to chase a player at this distance. */
export const HJMW_CHASE_RANGE = 400;
/** A monster attacks a player at this distance. */
export const HJMW_MONSTER_ATTACK_RANGE = 30;
/** Time between two attacks of a monster, ms. */
export const HJMW_MONSTER_ATK_TIME = 1000;
/**
 * A monster at a player's position is drawn beside the player, so that its name can be read. The distance is this share
 * of their combined width.
 */
export const HJMW_MONSTER_OFFSET_PER_WIDTH = 0.6;
/** Probability that an ordinary monster drops a diamond. */
export const HJMW_DROP_CHANCE = 0.5;

/** Interval between two searches for a target, in ms. In the two-player world, weapons attack automatically. */
export const HJMW_AUTO_ATK_TIME = 500;
/** Rewards for watching a video: a boost that lasts this many seconds, or an amount of coins, diamonds or ore. */
export const HJMW_BOOST_TIME = 30 * 60;
export const HJMW_VIDEO_COIN = 500;
export const HJMW_VIDEO_DIAMOND = 50;
export const HJMW_VIDEO_ORE = 10;

export const HJMW_CELL_SIZE_PX = 96;

/** Number of kinds of ore that the player keeps after a trip to mine 1, 2 or 3. */
export const HJMW_ORE_KEEP_KINDS = [2, 3, 5] as const;
/** Maximum number of pieces of each kind that the player keeps. */
export const HJMW_ORE_KEEP_NUM = 5;
