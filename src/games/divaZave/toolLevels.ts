import { GameData } from '#savedata/GameData';
import { DivaZaveHookLevels } from './data/DivaZaveHookLevels.ts';
import { DivaZaveKnifeLevels } from './data/DivaZaveKnifeLevels.ts';
import { DivaZaveRodLevels } from './data/DivaZaveRodLevels.ts';

/** Saves may contain higher levels than the table has. */
const clampToLastLevel = (levels: readonly object[], level: number): number =>
  Math.min(level, levels.length - 1);

// These functions return the level of a tool in a sea. It is also the index of the tool's row in its table.

export const knifeLevel = (mapId: number): number =>
  clampToLastLevel(DivaZaveKnifeLevels, GameData.inst.getKnifeLevel(mapId));

export const rodLevel = (mapId: number): number =>
  clampToLastLevel(DivaZaveRodLevels, GameData.inst.getRodLevel(mapId));

export const hookLevel = (mapId: number): number =>
  clampToLastLevel(DivaZaveHookLevels, GameData.inst.getHookLevel(mapId));
