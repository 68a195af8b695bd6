import type { DLguai, DLweapon } from '#core/rows/douLuo';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { DlGoodsType } from '#savedata/parts/DouLuo';
import type { Prop } from './goods.ts';
import { bestWeapon, weaponStrengthOf } from './goods.ts';

/** A place sends a new monster so often: nobody is paid faster. */
export const SPAWN_INTERVAL_S = 5;
/** From one monster to the next, with what it leaves. */
const WALK_S = 2;
/** He should stand so many hits of one monster. */
const MIN_HITS_TO_SURVIVE = 12;

/** The weapon to save for: the cheapest one that is better than all in the bag. */
export function weaponToSaveFor(): DLweapon | undefined {
  const bestStrength = weaponStrengthOf(bestWeapon());
  const isBetter = (row: DLweapon) =>
    row.Type === DlGoodsType.WQ &&
    !row.Video &&
    weaponStrengthOf({ type: DlGoodsType.WQ, data: row }) > bestStrength;
  return TableMgr.inst.sys_DLweapon
    .getArr()
    .filter(isBetter)
    .sort((a, b) => a.Price - b.Price)[0];
}

/** The best weapon that he can buy now, if it is better than his own. */
export function bestAffordableWeapon(): DLweapon | undefined {
  const nextWeapon = weaponToSaveFor();
  if (!nextWeapon || nextWeapon.Price > GameData.inst.DlCoin) return undefined;
  const affordableWeapons = TableMgr.inst.sys_DLweapon
    .getArr()
    .filter(({ Type, Video, Price }) => Type === DlGoodsType.WQ && !Video && Price <= GameData.inst.DlCoin);
  return affordableWeapons.reduce((best, row) => (row.Result > best.Result ? row : best), nextWeapon);
}

/** The place where he grows fastest, and does not fall. */
export function bestMonsterFor(weapon: Prop | null): DLguai | undefined {
  const { ATK, Hp } = GameData.inst.DlRoleSX;
  const attackGainPerSecond = ({ ID, Hp: monsterHp }: DLguai) =>
    (TableMgr.inst.sys_DLhun.getData(ID)?.Atk ?? 0) /
    Math.max(SPAWN_INTERVAL_S, WALK_S + monsterHp / Math.max(ATK * weaponStrengthOf(weapon), 1));
  const [weakest, ...others] = TableMgr.inst.sys_DLguai.getArr();
  const survivableMonsters = others.filter(({ Atk }) => Atk * MIN_HITS_TO_SURVIVE <= Hp);
  return (
    weakest &&
    survivableMonsters.reduce(
      (best, row) => (attackGainPerSecond(row) > attackGainPerSecond(best) ? row : best),
      weakest,
    )
  );
}
