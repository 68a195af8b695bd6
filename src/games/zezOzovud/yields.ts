import type { Mineral } from '#core/rows/zezOzovud';
import { TableMgr } from '#core/TableMgr';

/** What an ore pays for each blow, when one comes every second. It heals in between. */
export function coinsPerBlow({ Hp, HpAdd, Coin }: Mineral, atk: number): number {
  if (atk >= Hp) return Coin;
  return atk > HpAdd ? Coin / (1 + Math.ceil((Hp - atk) / (atk - HpAdd))) : 0;
}

/** The place in the strip of the ore that pays best, among those with coins of one type if one is given. */
export function bestOre(atk: number, coinType?: number): number {
  const ores = TableMgr.inst.sys_Mineral.getArr();
  const worth = (ore: Mineral) =>
    coinType === undefined || ore.CoinType === coinType ? coinsPerBlow(ore, atk) : 0;
  return ores.reduce((best, ore, i) => (worth(ore) > worth(ores[best]!) ? i : best), 0);
}

/** With a blow every second at the ore that pays best in such coins. */
export function coinsPerMinute(atk: number, coinType: number): number {
  const ore = TableMgr.inst.sys_Mineral.getArr()[bestOre(atk, coinType)];
  return ore?.CoinType === coinType ? coinsPerBlow(ore, atk) * 60 : 0;
}
