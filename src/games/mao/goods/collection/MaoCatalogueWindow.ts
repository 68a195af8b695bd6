/*
 * Lists goods by category, with one tab for each entry of `MenuList`. A press on a tab, or opening
 * the window, leads to `showCategory`, which stores the goods that the item renderer then looks up
 * by row number. Each opening starts again at the first category.
 */
import type { MaoGoods } from '#core/rows/dav';
import { CatalogueTab, CatalogueWnd, ShowItem } from '../../ui/DovaVev.gen.ts';
import { MaoScreen } from '../../windows.ts';
import { showGoodsItem } from '../goods.ts';
import { nameWithoutGunType } from '../guns.ts';
import type { Category } from './categories.ts';
import { goodsInCategory, MenuList } from './categories.ts';

/** The catalogue of all goods in the game, by category. */
export class MaoCatalogueWindow extends MaoScreen<CatalogueWnd> {
  /** The goods in the list. */
  private m_datas: readonly MaoGoods[] = [];

  constructor() {
    super(CatalogueWnd);
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_menuList, m_itemList } = this.view;
    this.setCloseButton(m_closeBtn);
    m_menuList.setRenderer(CatalogueTab, (tab, i) => {
      tab.text = MenuList[i]!.name;
    });
    m_menuList.onClickRow = (_tab, i) => this.showCategory(MenuList[i]!);
    m_menuList.count = MenuList.length;
    m_itemList.setRenderer(ShowItem, (item, i) => {
      const goods = this.m_datas[i]!;
      // The selected tab already names the type of the guns.
      showGoodsItem(item, goods, nameWithoutGunType(goods));
    });
  }

  protected override onShow(): void {
    super.onShow();
    this.view.m_menuList.selectedIndex = 0;
    this.view.m_menuList.scrollTo(0);
    this.showCategory(MenuList[0]!);
  }

  private showCategory(category: Category): void {
    // The goods must be replaced before the count, because the renderer reads `m_datas` by index.
    // If the old list had 3 goods and the new one 10, rows 3 to 9 would find nothing in the old
    // list.
    this.m_datas = goodsInCategory(category);
    this.view.m_itemList.count = this.m_datas.length;
    this.view.m_itemList.scrollTo(0);
  }
}
