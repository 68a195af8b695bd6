import { MaoGoodsType } from '#savedata/parts/DavGoods';
import type { List } from '#toolkit';
import { accessoryNames, GunType, gunTypeNames } from '../goods/guns.ts';
import { KindTab } from '../ui/DovaVev.gen.ts';

/** A kind of goods, as shop and warehouse part them. */
export interface Kind {
  readonly name: string;
  readonly type: MaoGoodsType;
  /** For guns and accessories, which have types of their own. */
  readonly subtype?: number;
}

export const gunKinds: readonly Kind[] = [
  ...gunTypeNames.map((name, subtype) => ({ name, type: MaoGoodsType.Goods_qx, subtype })),
  { name: '近战', type: MaoGoodsType.Goods_qx, subtype: GunType.Melee },
];
export const armourKinds: readonly Kind[] = [
  { name: '头盔', type: MaoGoodsType.Goods_tk },
  { name: '护甲', type: MaoGoodsType.Goods_yf },
  { name: '背包', type: MaoGoodsType.Goods_bb },
];
export const accessoryKinds: readonly Kind[] = accessoryNames.map((name, subtype) => ({
  name,
  type: MaoGoodsType.Goods_pj,
  subtype,
}));
export const supplyKinds: readonly Kind[] = [
  { name: '药品', type: MaoGoodsType.Goods_yp },
  { name: '子弹', type: MaoGoodsType.Goods_zd },
];

/** Fills a row of tabs with kinds; `show` runs when one is chosen. */
export function setUpKinds(list: List, kinds: readonly Kind[], show: (kind: Kind) => void): void {
  list.setRenderer(KindTab, (tab, i) => {
    const { name } = kinds[i]!;
    tab.name = name;
    tab.text = name;
  });
  list.onClickRow = (_tab, i) => show(kinds[i]!);
  list.count = kinds.length;
}
