import { HJMW_BASE_HP } from './constants.ts';

const EXP_FOR_LEVEL_2 = 10;
const EXTRA_EXP_PER_LEVEL = 15;

/** Experience that a player needs at this level to reach the next one. */
export const expForNextLevel = (level: number): number => EXP_FOR_LEVEL_2 + EXTRA_EXP_PER_LEVEL * (level - 1);

export const maxHpAt = (level: number): number => HJMW_BASE_HP * level;
