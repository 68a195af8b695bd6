import { MaoGoodsType } from '#savedata/parts/DavGoods';
import type { Controller, List } from '#toolkit';
import type { Category } from '../goods/collection/categories.ts';
import { MenuList } from '../goods/collection/categories.ts';
import { GunType } from '../goods/guns.ts';
import { KindTab } from '../ui/DovaVev.gen.ts';

/** Shop and warehouse have pages, and tabs for the kinds of goods on each. */
interface KindsView {
  readonly m_menu1: Controller;
  readonly m_wqList: List;
  readonly m_fjList: List;
  readonly m_pjList: List;
  readonly m_xhList: List;
}

const { Goods_qx, Goods_zd, Goods_yf, Goods_tk, Goods_bb, Goods_pj, Goods_yp } = MaoGoodsType;
const of = (...types: readonly MaoGoodsType[]) =>
  types.flatMap((type) => MenuList.filter((category) => category.type === type));
const guns = [...of(Goods_qx), { name: '近战', type: Goods_qx, type1: GunType.Melee }];

const pagesOf = ({ m_wqList, m_fjList, m_pjList, m_xhList }: KindsView) => [
  { page: 'guns', tabs: m_wqList, kinds: guns },
  { page: 'armour', tabs: m_fjList, kinds: of(Goods_tk, Goods_yf, Goods_bb) },
  { page: 'accessories', tabs: m_pjList, kinds: of(Goods_pj) },
  { page: 'supplies', tabs: m_xhList, kinds: of(Goods_yp, Goods_zd) },
];

/** Fills all tabs; `show` runs when one is chosen. */
export function setUpKinds(view: KindsView, show: (kind: Category) => void): void {
  for (const { tabs, kinds } of pagesOf(view)) {
    tabs.setRenderer(KindTab, (tab, i) => {
      const { name } = kinds[i]!;
      tab.name = name;
      tab.text = name;
    });
    tabs.onClickRow = (_tab, i) => show(kinds[i]!);
    tabs.count = kinds.length;
  }
}

/** Chooses the first tab of the page that is open; null when it has none. */
export function chooseFirstKind(view: KindsView): Category | null {
  const open = pagesOf(view).find(({ page }) => page === view.m_menu1.selectedPage);
  if (!open) return null;
  open.tabs.selectedIndex = 0;
  return open.kinds[0] ?? null;
}
