import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { GameData } from '#savedata/GameData';
import { storedNumber } from '#savedata/stored';
import type { LandedFish } from './catches.ts';
import { isTagged } from './catches.ts';

/** The weight that the prices in the data table are for. */
const PRICE_UNIT_GRAMS = 500;

/**
 * Adds an amount to the player's money, or subtracts a negative one. Rounds to 0.1 yuan, because rounding errors would
 * add up.
 */
export function addMoney(yuan: number): void {
  GameData.inst.CFishCoin = Utils.FomatFloat(GameData.inst.CFishCoin + yuan, 1);
}

export const priceOf = ({ fish, weight }: LandedFish): number =>
  Utils.FomatFloat((weight / PRICE_UNIT_GRAMS) * fish.Price, 1);

/** Returns what a trip has earned: the price of all fish by weight, and one reward if any fish is tagged. */
export function saleValueOf(
  landedFish: readonly LandedFish[],
  level: number,
): { priceByWeight: number; reward: number } {
  const fishSoldByWeight = landedFish.filter(({ fish }) => !isTagged(fish));
  const totalPrice = fishSoldByWeight.reduce((sum, each) => sum + priceOf(each), 0);
  const hasTaggedFish = landedFish.some(({ fish }) => isTagged(fish));
  const rewardOfLake = TableMgr.inst.sys_ChineseLevel.getData(level)?.TargetReward || 0;
  return { priceByWeight: Utils.FomatFloat(totalPrice, 1), reward: hasTaggedFish ? rewardOfLake : 0 };
}

/**
 * What the player receives at the next visit if the page is closed now: the price of the ticket, or the value of the
 * catch once that is higher.
 */
export const unpaidYuan = storedNumber('chineseFishing.unpaid', 0);

export const balanceText = (): string => `余额：${Utils.FomatFloat(GameData.inst.CFishCoin, 1)}元`;
