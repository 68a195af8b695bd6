import type { ZaRUDRole } from '#core/rows/zaRUD';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { GameData } from '#savedata/GameData';
import { petWithId } from './pets.ts';

/** Returns the table row of the player's current level. */
export function currentRoleRow(): ZaRUDRole {
  const { sys_ZaRUDRole } = TableMgr.inst;
  const row = sys_ZaRUDRole.getData(GameData.inst.zaRUDLevel) ?? sys_ZaRUDRole.getArr().at(-1);
  if (!row) throw new Error('There are no levels');
  return row;
}

/** Returns the player's attack with the bonuses of all carried pets, including those that aren't shown on the map. */
export function attackOf({ Atk }: ZaRUDRole): number {
  const carriedPetIds = GameData.inst.getZaRUDEqPetIds();
  const bonusPercent = carriedPetIds.reduce((sum, id) => sum + (petWithId(id)?.AddAtk ?? 0), 0);
  return Utils.FomatFloat(Atk * (bonusPercent / 100 + 1), 2);
}
