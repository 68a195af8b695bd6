import type { ZaRUDRole } from '#core/rows/zaRUD';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { GameData } from '#savedata/GameData';
import { petOf } from './pets.ts';

/** The row of the level that has been reached. */
export function currentRoleRow(): ZaRUDRole {
  const { sys_ZaRUDRole } = TableMgr.inst;
  const row = sys_ZaRUDRole.getData(GameData.inst.zaRUDLevel) ?? sys_ZaRUDRole.getArr().at(-1);
  if (!row) throw new Error('There are no levels');
  return row;
}

/** Every carried pet adds its part, also those for which there is no room on the map. */
export function attackOf({ Atk }: ZaRUDRole): number {
  const percent = GameData.inst.getZaRUDEqPetIds().reduce((sum, id) => sum + (petOf(id)?.AddAtk ?? 0), 0);
  return Utils.FomatFloat(Atk * (percent / 100 + 1), 2);
}
