import type { FishMethod } from '#core/rows/vaviVivo';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';

/** Fishing methods up to this id are in the ordinary list. The special method has its own list. */
export const LAST_ORDINARY_METHOD_ID = 12;
export const SPECIAL_METHOD_ID = 13;

/** Returns the fishing methods that the player has learnt, in the order of their ids. */
export function learntFishingMethods(): FishMethod[] {
  const methods = TableMgr.inst.sys_FishMethods;
  return GameData.inst.getMethods().flatMap((id) => methods.getData(id) ?? []);
}
