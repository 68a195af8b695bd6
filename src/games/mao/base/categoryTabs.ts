import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import type { Controller, List } from '#toolkit';
import type { Category } from '../goods/collection/categories.ts';
import { MenuList } from '../goods/collection/categories.ts';
import { GoodsType } from '../goods/GoodsType.ts';
import { GunType } from '../goods/guns.ts';
import { KindTab } from '../ui/DovaVev.gen.ts';

/** The shop and the warehouse have several pages, and each page has a list of tabs for its categories. */
interface CategoryTabsView {
  readonly m_menu1: Controller;
  /** The tabs for weapons, armour, accessories and supplies, in this order. */
  readonly m_wqList: List;
  readonly m_fjList: List;
  readonly m_pjList: List;
  readonly m_xhList: List;
}

const categoriesOf = (...types: readonly MaoGoodsType[]) =>
  types.flatMap((type) => MenuList.filter((category) => category.type === type));
const weaponCategories = [
  ...categoriesOf(GoodsType.Weapon),
  { name: '近战', type: GoodsType.Weapon, type1: GunType.Melee },
];

const pagesOf = ({ m_wqList, m_fjList, m_pjList, m_xhList }: CategoryTabsView) => [
  { page: 'guns', tabs: m_wqList, categories: weaponCategories },
  {
    page: 'armour',
    tabs: m_fjList,
    categories: categoriesOf(GoodsType.Helmet, GoodsType.Armour, GoodsType.Backpack),
  },
  { page: 'accessories', tabs: m_pjList, categories: categoriesOf(GoodsType.Accessory) },
  { page: 'supplies', tabs: m_xhList, categories: categoriesOf(GoodsType.Drug, GoodsType.Bullet) },
];

/** Fills the lists of tabs. Calls `onSelect` when the player presses a tab. */
export function setUpCategoryTabs(view: CategoryTabsView, onSelect: (category: Category) => void): void {
  for (const { tabs, categories } of pagesOf(view)) {
    tabs.setRenderer(KindTab, (tab, i) => {
      const { name } = categories[i]!;
      tab.name = name;
      tab.text = name;
    });
    tabs.onClickRow = (_tab, i) => onSelect(categories[i]!);
    tabs.count = categories.length;
  }
}

/** Selects the first tab of the current page and returns its category; null if the page has no tabs. */
export function selectFirstCategory(view: CategoryTabsView): Category | null {
  const openPage = pagesOf(view).find(({ page }) => page === view.m_menu1.selectedPage);
  if (!openPage) return null;
  openPage.tabs.selectedIndex = 0;
  return openPage.categories[0] ?? null;
}
