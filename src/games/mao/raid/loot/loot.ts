import type { MaoBoss, MaoGoods } from '#core/rows/dav';
import { Utils } from '#core/Utils';
import { getMaoGoodsTable, MaoGoodsType } from '#savedata/parts/DavGoods';
import type { TypedStack } from '#savedata/stacks';
import { TOP_ORDINARY_QUALITY } from '../../goods/guns.ts';

/** Of each type but trade goods, which are in every crate. */
const CHANCE = 0.3;
const BULLETS = 100;

/** Nothing better than ordinary lies about of what is worn. */
const isFound = (type: MaoGoodsType, { Quality }: MaoGoods) =>
  type >= MaoGoodsType.Goods_pj || type === MaoGoodsType.Goods_zd || Quality <= TOP_ORDINARY_QUALITY;

/** What a crate holds: one of the trade goods, and with luck something of each other type. */
export function randGoodData(): TypedStack[] {
  const found: TypedStack[] = [];
  for (let type = MaoGoodsType.Goods_qx; type <= MaoGoodsType.Goods_bm; type++) {
    if (type !== MaoGoodsType.Goods_bm && Math.random() >= CHANCE) continue;
    const rows =
      getMaoGoodsTable(type)
        ?.getArr()
        .filter((row) => isFound(type, row)) ?? [];
    const row = rows[Utils.MakeRandomInt(rows.length)];
    if (row) found.push({ type, id: row.ID, num: type === MaoGoodsType.Goods_zd ? BULLETS : 1 });
  }
  return found;
}

/** What a boss leaves beside that, by luck or for the number of those that were beaten. */
export function randBossGoodData({ RewardsID, Pro }: MaoBoss, isSure: boolean): TypedStack[] {
  return isSure || Math.random() <= Pro ? [{ type: MaoGoodsType.Goods_qx, id: RewardsID, num: 1 }] : [];
}
