import type { MaoGoods } from '#core/rows/dav';
import { Utils } from '#core/Utils';
import { getMaoGoodsTable, MaoGoodsType } from '#savedata/parts/DavGoods';
import { storedNumber } from '#savedata/stored';
import { BoxGL, RewardGL } from './boxOdds.ts';

/** What lies in a box; null stands for pieces of the mecha. */
export type BoxReward = { readonly type: MaoGoodsType; readonly data: MaoGoods } | null;

const { Goods_qx, Goods_yf, Goods_tk, Goods_bb } = MaoGoodsType;
const kinds = [Goods_qx, Goods_yf, Goods_tk, Goods_bb] as const;
/** The place of the pieces behind the qualities. */
const PIECES = 6;

export const NO_BOX = -1;
/** The level of the box that was found, as long as nobody has opened it: it was paid for, and the page may go before. */
export const foundBox = storedNumber('mao.foundBox', NO_BOX);

/** The level of a newly found box. */
export const getBoxLevel = (): number => draw(BoxGL);

export function rollBoxReward(level: number): BoxReward {
  const quality = draw(RewardGL[level]!);
  if (quality === PIECES) return null;
  const type = kinds[Utils.MakeRandomInt(kinds.length)]!;
  const rows = getMaoGoodsTable(type)!
    .getArr()
    .filter(({ Quality }) => Quality === quality);
  const data = rows[Utils.MakeRandomInt(rows.length)];
  return data ? { type, data } : null;
}

/** An index, each as probable as its per cent say. */
function draw(chances: readonly number[]): number {
  let rest = Utils.MakeRandomInt(100);
  return chances.findIndex((chance) => {
    rest -= chance;
    return rest < 0;
  });
}
