import type { DLguai, DLweapon } from '#core/rows/douLuo';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { DlGoodsType } from '#savedata/parts/DouLuo';
import type { Prop } from './goods.ts';
import { bestWeapon, weaponStrengthOf } from './goods.ts';

/** Each region gets a new monster after this time, which limits how fast the player can earn. */
export const SPAWN_INTERVAL_S = 5;
/** Time to pick up the loot and walk to the next monster. */
const LOOT_AND_WALK_S = 2;
/** Monsters that kill the player with fewer hits are not recommended. */
const MIN_HITS_TO_SURVIVE = 12;

/** The cheapest weapon that is better than all weapons in the bag. */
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

/** The best weapon that the player can pay for, if it is better than all weapons in the bag. */
export function bestAffordableWeapon(): DLweapon | undefined {
  const nextWeapon = weaponToSaveFor();
  if (!nextWeapon || nextWeapon.Price > GameData.inst.DlCoin) return undefined;
  const affordableWeapons = TableMgr.inst.sys_DLweapon
    .getArr()
    .filter(({ Type, Video, Price }) => Type === DlGoodsType.WQ && !Video && Price <= GameData.inst.DlCoin);
  return affordableWeapons.reduce((best, row) => (row.Result > best.Result ? row : best), nextWeapon);
}

/** The monster whose souls make the player stronger the fastest. Skips monsters that are too dangerous. */
export function bestMonsterFor(weapon: Prop | null): DLguai | undefined {
  const { ATK, Hp } = GameData.inst.DlRoleSX;
  const attackGainPerSecond = ({ ID, Hp: monsterHp }: DLguai) =>
    (TableMgr.inst.sys_DLhun.getData(ID)?.Atk ?? 0) /
    Math.max(SPAWN_INTERVAL_S, LOOT_AND_WALK_S + monsterHp / Math.max(ATK * weaponStrengthOf(weapon), 1));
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
