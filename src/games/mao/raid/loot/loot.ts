import type { MaoBoss, MaoGoods } from '#core/rows/dav';
import { Utils } from '#core/Utils';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import { getMaoGoodsTable } from '#savedata/parts/DavGoods';
import type { TypedStack } from '#savedata/stacks';
import { GoodsType } from '../../goods/GoodsType.ts';
import { isEquipment } from '../../goods/goods.ts';
import { TOP_ORDINARY_QUALITY } from '../../goods/guns.ts';

/** For each type of goods except trade goods, which are in every crate. */
const CHANCE_PER_GOODS_TYPE = 0.3;
const BULLETS_PER_CRATE = 100;

/** Random contents of a crate: one trade good, and sometimes an item of each other type. */
export function randGoodData(): TypedStack[] {
  const entries: TypedStack[] = [];
  // Weapons are the first type, and trade goods the last one.
  for (let type: MaoGoodsType = GoodsType.Weapon; type <= GoodsType.TradeGood; type++) {
    const isIncluded = type === GoodsType.TradeGood || Math.random() < CHANCE_PER_GOODS_TYPE;
    if (!isIncluded) continue;
    const goods = pickRandomGoods(type);
    const num = type === GoodsType.Bullet ? BULLETS_PER_CRATE : 1;
    if (goods) entries.push({ type, id: goods.ID, num });
  }
  return entries;
}

/** Crates contain equipment only up to the highest ordinary quality. */
function pickRandomGoods(type: MaoGoodsType): MaoGoods | undefined {
  const rows = getMaoGoodsTable(type)?.getArr() ?? [];
  const availableRows = rows.filter(({ Quality }) => !isEquipment(type) || Quality <= TOP_ORDINARY_QUALITY);
  return availableRows[Utils.MakeRandomInt(availableRows.length)];
}

/** The gun that a boss drops in addition. Whether it does is random, unless `isGuaranteed` is set. */
export function randBossGoodData({ RewardsID, Pro }: MaoBoss, isGuaranteed: boolean): TypedStack[] {
  const isDropped = isGuaranteed || Math.random() <= Pro;
  return isDropped ? [{ type: GoodsType.Weapon, id: RewardsID, num: 1 }] : [];
}
