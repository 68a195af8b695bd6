import type { RoleLevelCard } from '#core/rows/cardBattle';
import { TableMgr } from '#core/TableMgr';
import { clamp } from '#engine';
import { GameData } from '#savedata/GameData';

/** Returns the table row of the hero's level. Old saves can contain a level that is higher than the last one. */
export function heroLevelRow(): RoleLevelCard {
  const levels = TableMgr.inst.sys_roleLevelCard;
  return levels.getData(clamp(GameData.inst.cardRoleLevel, 1, levels.length))!;
}

export const isAtLastLevel = (): boolean => heroLevelRow().Level === TableMgr.inst.sys_roleLevelCard.length;
