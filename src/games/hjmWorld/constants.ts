// What players can feel of the game, by numbers. Speeds are in pixels a step.

/** Life at the first level, and as much more at each further one. */
export const HJMW_BASE_HP = 50;
/** Life that comes back by itself, every so often. */
export const HJMW_REGEN_HP = 5;
export const HJMW_REGEN_INTERVAL_MS = 5000;
/** Added to whatever a weapon does. */
export const HJMW_ATK_BONUS = 5;
export const HJMW_ROLE_SPEED = 5;
export const HJMW_SPRINT_SPEED = 15;
export const HJMW_SPRINT_DURATION_MS = 500;
/** Until the next sprint. */
export const HJMW_SPRINT_COOLDOWN_S = 10;

export const HJMW_MONSTER_SPEED = 3;
/** So far a monster sees, and so far it reaches. */
export const HJMW_CHASE_RANGE = 400;
export const HJMW_MONSTER_ATTACK_RANGE = 30;
export const HJMW_MONSTER_ATK_TIME = 1000;
/** How far beside a player a monster is drawn, as a share of both their widths: its name is to be read. */
export const HJMW_MONSTER_OFFSET_SHARE = 0.6;
/** How likely an ordinary monster leaves a diamond. */
export const HJMW_DROP_CHANCE = 0.5;

/** Where two play, weapons look for something to strike this often (ms). */
export const HJMW_AUTO_ATK_TIME = 500;
/** What a video brings: a boost for so many seconds, or so much of what lacks. */
export const HJMW_BOOST_TIME = 30 * 60;
export const HJMW_VIDEO_COIN = 500;
export const HJMW_VIDEO_DIAMOND = 50;
export const HJMW_VIDEO_ORE = 10;

/** The side of a cell of the world. */
export const HJMW_CELL_SIZE_PX = 96;

/** What of a run through a mine is kept: so many kinds of ore, by the number of the mine, and so much of each. */
export const HJMW_ORE_KEEP_KINDS = [2, 3, 5] as const;
export const HJMW_ORE_KEEP_NUM = 5;
