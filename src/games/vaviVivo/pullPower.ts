import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';

/** Returns the damage of one pull. The rod increases the power of the player and the angler by a percentage. */
export function pullPower(): number {
  const { ATK, nowRole, nowRod } = GameData.inst;
  const rolePower = TableMgr.inst.sys_FishRole.getData(nowRole)?.Power ?? 0;
  const rodBonus = TableMgr.inst.sys_FishRod.getData(nowRod)?.Power ?? 0;
  return (ATK + rolePower) * (1 + rodBonus);
}
