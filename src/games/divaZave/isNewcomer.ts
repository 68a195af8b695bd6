import { knifeLevel } from './toolLevels.ts';

/** The first knife that cuts the scales of the first sea in one stroke. */
const EXPERIENCED_KNIFE_LEVEL = 2;

/** Whether the player still needs hints. A good knife in the first sea counts for all seas. */
export function isNewcomer(mapId: number): boolean {
  return Math.max(knifeLevel(mapId), knifeLevel(0)) < EXPERIENCED_KNIFE_LEVEL;
}
