// The numbers that a player of the school can feel. Times are in ms, speeds in px a step, ranges in px.

/** Cash for the step from role level L to the next one: this × L². */
export const ROLE_UPGRADE_COST_BASE = 10_000_000;
/** Diamonds for a beaten boss: this × map id × difficulty. */
export const BOSS_DIAMOND_BASE = 20;
/** What a watched video pays. */
export const VIDEO_DIAMOND_REWARD = 200;
export const VIDEO_CASH_REWARD = 500_000;

export const PLAYER_SPEED = 4;
/** Enemies and bystanders, wandering or chasing. */
export const WALK_SPEED = 1.5;
export const BULLET_SPEED = 30;
export const BULLET_LIFE_TIME = 2000;

export const HP_PER_ROLE_LEVEL = 100;
/** Of bare fists. */
export const BASE_ATTACK = 10;
export const PLAYER_ATTACK_CD = 500;
export const ENEMY_ATTACK_CD = 2000;
/** Whoever wanders takes a new direction this often. */
export const WANDER_TURN_TIME = 3000;

/** Of what is held in a hand, to the right; to the left it is mirrored. */
export const HELD_ITEM_SCALE = 0.6;

/** On a map at the start of a run, a boss aside. */
export const ENEMY_COUNT = 10;
/** An enemy farther away than this wanders. */
export const ENEMY_SIGHT_RANGE = 200;
/** An enemy as near as this stands still and strikes. */
export const ENEMY_ATTACK_RANGE = 80;
/** A strike of the player hurts everybody nearer than this. */
export const MELEE_HIT_RANGE = 150;
/** A gun turns to the nearest enemy when he is nearer than this. */
export const AUTO_AIM_RANGE = 500;

/** Places in a warehouse. */
export const WAREHOUSE_SLOTS = 40;
