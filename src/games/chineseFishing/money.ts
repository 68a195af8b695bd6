import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { GameData } from '#savedata/GameData';
import { storedNumber } from '#savedata/stored';
import type { LandedFish } from './catches.ts';
import { isTagged } from './catches.ts';

/** Prices are for so many grams. */
const PRICE_UNIT_GRAMS = 500;

/** Yuan, to a tenth: sums of tenths would slowly go astray. */
export function addMoney(yuan: number): void {
  GameData.inst.CFishCoin = Utils.FomatFloat(GameData.inst.CFishCoin + yuan, 1);
}

export const priceOf = ({ fish, weight }: LandedFish): number =>
  Utils.FomatFloat((weight / PRICE_UNIT_GRAMS) * fish.Price, 1);

/** What a trip has brought: for all fish by their weight, and once for a tagged one. */
export function saleValueOf(
  landedFish: readonly LandedFish[],
  level: number,
): { byWeight: number; reward: number } {
  const byWeight = landedFish.reduce((sum, each) => sum + (isTagged(each.fish) ? 0 : priceOf(each)), 0);
  const hasTagged = landedFish.some(({ fish }) => isTagged(fish));
  const reward = (hasTagged && TableMgr.inst.sys_ChineseLevel.getData(level)?.TargetReward) || 0;
  return { byWeight: Utils.FomatFloat(byWeight, 1), reward };
}

/** What the next visit pays if the page goes now: during a trip its ticket, or the catch as soon as that is worth more. */
export const unpaidYuan = storedNumber('chineseFishing.unpaid', 0);

export const balanceText = (): string => `余额：${Utils.FomatFloat(GameData.inst.CFishCoin, 1)}元`;
