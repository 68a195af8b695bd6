import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';

/** What one pull is worth: the player's own power with the angler's, and the rod's share of both on top. */
export function pullPower(): number {
  const { ATK, nowRole, nowRod } = GameData.inst;
  const rolePower = TableMgr.inst.sys_FishRole.getData(nowRole)?.Power ?? 0;
  const rodBonus = TableMgr.inst.sys_FishRod.getData(nowRod)?.Power ?? 0;
  return (ATK + rolePower) * (1 + rodBonus);
}
