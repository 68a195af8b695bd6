import type { FishMethod } from '#core/rows/vaviVivo';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';

/** The methods from 1 to this one stand in one list, the special one apart. */
export const LAST_ORDINARY_METHOD_ID = 12;
export const SPECIAL_METHOD_ID = 13;

/** By their ids. */
export function learntMethods(): FishMethod[] {
  const methods = TableMgr.inst.sys_FishMethods;
  return GameData.inst.getMethods().flatMap((id) => methods.getData(id) ?? []);
}
