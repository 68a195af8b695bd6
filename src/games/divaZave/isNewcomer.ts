import { knifeLevel } from './toolLevels.ts';

/**
 * With a knife of this level, the player needs no more hints. It is the first one that cuts scales in the first sea
 * with one stroke.
 */
const EXPERIENCED_KNIFE_LEVEL = 2;

/** Whether the player still needs hints. A good knife in the first sea counts for all seas. */
export function isNewcomer(mapId: number): boolean {
  return Math.max(knifeLevel(mapId), knifeLevel(0)) < EXPERIENCED_KNIFE_LEVEL;
}
