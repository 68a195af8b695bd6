import { HJMW_BASE_HP } from './constants.ts';

/** Experience that a player needs at this level to reach the next one. */
export const expForNextLevel = (level: number): number => 10 + 15 * (level - 1);

export const maxHpAt = (level: number): number => HJMW_BASE_HP * level;
