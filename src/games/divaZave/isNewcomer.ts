import { knifeLevel } from './toolLevels.ts';

/** The first knife that takes the scales of the first sea off in one stroke. */
const EXPERIENCED_KNIFE_LEVEL = 2;

/** Whether a player still learns the game. Who has a good knife in the first sea is no newcomer in any other. */
export function isNewcomer(mapId: number): boolean {
  return Math.max(knifeLevel(mapId), knifeLevel(0)) < EXPERIENCED_KNIFE_LEVEL;
}
