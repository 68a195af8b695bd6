// Numbers that players notice. Times are in ms, speeds in px per step, ranges in px.

/** The cash price of the next role level is this number × the current level². */
export const ROLE_UPGRADE_COST_BASE = 10_000_000;
/** The reward for a defeated boss is this number × map id × difficulty. */
export const BOSS_DIAMOND_BASE = 20;
/** Rewards for watching a video. */
export const VIDEO_DIAMOND_REWARD = 200;
export const VIDEO_CASH_REWARD = 500_000;

export const PLAYER_SPEED = 4;
/** Speed of enemies and bystanders. */
export const WALK_SPEED = 1.5;
export const BULLET_SPEED = 30;
export const BULLET_LIFE_TIME = 2000;

export const HP_PER_ROLE_LEVEL = 100;
/** Attack power without a weapon. */
export const BASE_ATTACK = 10;
export const PLAYER_ATTACK_CD = 500;
export const ENEMY_ATTACK_CD = 2000;
/** Time until a wandering enemy or bystander chooses a new direction. */
export const WANDER_TURN_TIME = 3000;

/** Scale of a held weapon. It is negative when the character faces left. */
export const HELD_ITEM_SCALE = 0.6;

/** Number of ordinary enemies on a map at the start of a run. */
export const ENEMY_COUNT = 10;
/** Enemies chase a player within this distance. Otherwise they wander. */
export const ENEMY_SIGHT_RANGE = 200;
/** Enemies within this distance of a player stop and attack. */
export const ENEMY_ATTACK_RANGE = 80;
/** A melee attack hits all enemies that are closer to the player than this. */
export const MELEE_HIT_RANGE = 150;
/** A gun aims at the nearest enemy that is closer than this. */
export const AUTO_AIM_RANGE = 500;

export const WAREHOUSE_SLOT_COUNT = 40;
