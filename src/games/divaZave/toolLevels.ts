import { GameData } from '#savedata/GameData';
import { DivaZaveHookLevels } from './data/DivaZaveHookLevels.ts';
import { DivaZaveKnifeLevels } from './data/DivaZaveKnifeLevels.ts';
import { DivaZaveRodLevels } from './data/DivaZaveRodLevels.ts';

/** A save may hold a higher level than there is. */
const limitLevel = (levels: readonly object[], level: number): number => Math.min(level, levels.length - 1);

// The levels of the tools in a sea, as places in their tables.

export const knifeLevel = (mapId: number): number =>
  limitLevel(DivaZaveKnifeLevels, GameData.inst.getKnifeLevel(mapId));

export const rodLevel = (mapId: number): number =>
  limitLevel(DivaZaveRodLevels, GameData.inst.getRodLevel(mapId));

export const hookLevel = (mapId: number): number =>
  limitLevel(DivaZaveHookLevels, GameData.inst.getHookLevel(mapId));
