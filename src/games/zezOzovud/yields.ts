import type { Mineral } from '#core/rows/zezOzovud';
import { TableMgr } from '#core/TableMgr';
import type { TypedStack } from '#savedata/stacks';
import { weaponOf } from './goods.ts';

/** Average coins per hit, with one hit per second. The ore recovers hit points between the hits. */
export function coinsPerHit({ Hp, HpAdd, Coin }: Mineral, attack: number): number {
  if (attack >= Hp) return Coin;
  if (attack <= HpAdd) return 0;
  const hitsAfterFirst = Math.ceil((Hp - attack) / (attack - HpAdd));
  return Coin / (1 + hitsAfterFirst);
}

/** Returns the index of the ore with the most coins per hit. With `coinType`, only ores with these coins count. */
export function bestOreIndex(attack: number, coinType?: number): number {
  const yields = TableMgr.inst.sys_Mineral.getArr().map((ore) => {
    const hasWantedCoins = coinType === undefined || ore.CoinType === coinType;
    return hasWantedCoins ? coinsPerHit(ore, attack) : 0;
  });
  return yields.indexOf(Math.max(...yields));
}

/**
 * Returns the index of the ore to which the "go" button leads: the first one with at least as many hit points as one
 * hit of the held weapon takes.
 */
export function goButtonOreIndex(heldStack: TypedStack | null): number {
  const attack = weaponOf(heldStack)?.Atk ?? 0;
  return TableMgr.inst.sys_Mineral.getArr().findIndex(({ Hp }) => Hp >= attack);
}

/** Coins of one type that the player can earn per minute at the best ore, with one hit per second. */
export function coinsPerMinute(attack: number, coinType: number): number {
  const ore = TableMgr.inst.sys_Mineral.getArr()[bestOreIndex(attack, coinType)];
  return ore?.CoinType === coinType ? coinsPerHit(ore, attack) * 60 : 0;
}
