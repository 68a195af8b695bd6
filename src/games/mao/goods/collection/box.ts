import type { MaoGoods } from '#core/rows/dav';
import { Utils } from '#core/Utils';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import { getMaoGoodsTable } from '#savedata/parts/DavGoods';
import { storedNumber } from '#savedata/stored';
import { EQUIPMENT_TYPES } from '../goods.ts';
import { BoxGL, RewardGL } from './boxOdds.ts';

/** The contents of a box; null means pieces of the mecha. */
export type BoxReward = { readonly type: MaoGoodsType; readonly data: MaoGoods } | null;

/** Position of the mecha pieces in a row of `RewardGL`, after the six qualities. */
const MECHA_PIECES_INDEX = 6;

export const NO_BOX = -1;
/** Level of the box that the player has found, but not opened yet. It is saved, because the player has paid for it. */
export const foundBoxLevel = storedNumber('mao.foundBox', NO_BOX);

/** Random level of a newly found box. */
export const getBoxLevel = (): number => pickRandomIndex(BoxGL);

/**
 * Random contents of a box; null means pieces of the mecha. The level decides how likely they and good equipment are.
 */
export function rollBoxReward(level: number): BoxReward {
  const rewardIndex = pickRandomIndex(RewardGL[level]!);
  return rewardIndex === MECHA_PIECES_INDEX ? null : randomEquipment(rewardIndex);
}

/** Random equipment of this quality; null if there is none. */
function randomEquipment(quality: number): BoxReward {
  const type = EQUIPMENT_TYPES[Utils.MakeRandomInt(EQUIPMENT_TYPES.length)]!;
  const possibleGoods = getMaoGoodsTable(type)!
    .getArr()
    .filter(({ Quality }) => Quality === quality);
  const data = possibleGoods[Utils.MakeRandomInt(possibleGoods.length)];
  return data ? { type, data } : null;
}

/** Returns a random index. `chances` contains the chance of each index in per cent. */
function pickRandomIndex(chances: readonly number[]): number {
  let remainder = Utils.MakeRandomInt(100);
  return chances.findIndex((chance) => {
    remainder -= chance;
    return remainder < 0;
  });
}
