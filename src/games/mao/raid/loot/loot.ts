import type { MaoBoss, MaoGoods } from '#core/rows/dav';
import { Utils } from '#core/Utils';
import { getMaoGoodsTable, MaoGoodsType } from '#savedata/parts/DavGoods';
import type { TypedStack } from '#savedata/stacks';
import { TOP_ORDINARY_QUALITY } from '../../goods/guns.ts';

/** For each type of goods except trade goods, which are in every crate. */
const CHANCE_PER_TYPE = 0.3;
const BULLETS_PER_FIND = 100;

/** Crates contain weapons, armour and backpacks only up to the highest ordinary quality. */
const canBeFound = (type: MaoGoodsType, { Quality }: MaoGoods) =>
  type >= MaoGoodsType.Goods_pj || type === MaoGoodsType.Goods_zd || Quality <= TOP_ORDINARY_QUALITY;

/** Random contents of a crate: one trade good, and sometimes an item of each other type. */
export function randGoodData(): TypedStack[] {
  const entries: TypedStack[] = [];
  for (let type = MaoGoodsType.Goods_qx; type <= MaoGoodsType.Goods_bm; type++) {
    if (type !== MaoGoodsType.Goods_bm && Math.random() >= CHANCE_PER_TYPE) continue;
    const rows =
      getMaoGoodsTable(type)
        ?.getArr()
        .filter((row) => canBeFound(type, row)) ?? [];
    const row = rows[Utils.MakeRandomInt(rows.length)];
    if (row) entries.push({ type, id: row.ID, num: type === MaoGoodsType.Goods_zd ? BULLETS_PER_FIND : 1 });
  }
  return entries;
}

/** The gun that a boss drops in addition. It is random, unless `isGuaranteed` is set. */
export function randBossGoodData({ RewardsID, Pro }: MaoBoss, isGuaranteed: boolean): TypedStack[] {
  return isGuaranteed || Math.random() <= Pro ? [{ type: MaoGoodsType.Goods_qx, id: RewardsID, num: 1 }] : [];
}
