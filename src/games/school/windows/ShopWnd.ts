/*
 * Fills three lists with goods, one for each type on sale, and opens the goods window for the row
 * that is clicked. Each list is filled again on MVC_SCASH_CHANGE, so prices and equipped marks
 * follow the current save data. Both the scrolling of the lists and the pointing hand take their
 * advice from nextHomeStep(), so they lead to the same goods.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { SchoolGoods } from '#core/rows/school';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { showPrice } from '#shell/controls/showPrice';
import { PointingHand } from '#shell/effects/PointingHand';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { List } from '#toolkit';
import { effectTextOf, equippedOfType, goodsOfType, pictureUrlOf } from '../goods.ts';
import { SchoolGoodsType } from '../kinds.ts';
import { nextHomeStep } from '../nextHomeStep.ts';
import { ShopItem, ShopWnd as ShopView } from '../ui/GameSchool.gen.ts';
import { GoodsLocation, GoodsWnd } from './GoodsWnd.ts';

/** Maximum number of items per purchase. */
const MAX_PURCHASE_AMOUNT = 99;

/** Sells guns, clothes, food and medicine. */
export class ShopWnd extends PopUp<ShopView> {
  constructor() {
    super(ShopView, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    const { m_gunList, m_dressList, m_DrugList, m_closeBtn, m_pointer } = this.view;
    this.setCloseButton(m_closeBtn);
    this.setUpGoodsForSale(m_gunList, SchoolGoodsType.Goods_Gun);
    this.setUpGoodsForSale(m_dressList, SchoolGoodsType.Goods_Dress);
    this.setUpGoodsForSale(m_DrugList, SchoolGoodsType.Goods_Drug);
    m_pointer.addScript(new PointingHand(() => this.targetToPress()));
  }

  private setUpGoodsForSale(list: List, type: SchoolGoodsType): void {
    // The row count, the renderer and the click handler all use this one array, so a row index
    // fits it. Sorting or filtering it for just one of them would open the wrong goods.
    const goods = goodsOfType(type);
    list.setRenderer(ShopItem, (item, index) => showShopItem(item, goods[index]!));
    list.onClickRow = (_item, index) => openGoods(goods[index]!);
    EventBus.On(EventNames.MVC_SCASH_CHANGE, list, () => showGoodsForSale(list, goods));
    showGoodsForSale(list, goods);
  }

  /** Points to better equipment that the player can afford. After the purchase, points to the close button. */
  private targetToPress(): DisplayObject | null {
    const { m_type, m_gunList, m_dressList, m_gunTab, m_dressTab, m_closeBtn } = this.view;
    const step = nextHomeStep();
    if (!step) return null;
    if (step.action !== 'buy') return m_closeBtn;

    const { goods } = step;
    const gunTab = { page: 'gun', button: m_gunTab, list: m_gunList };
    const clothesTab = { page: 'dress', button: m_dressTab, list: m_dressList };
    const tab = goods.Type === SchoolGoodsType.Goods_Gun ? gunTab : clothesTab;
    const isTabOpen = m_type.selectedPage === tab.page;
    // The hand leads there in two stages. If a gun is recommended while the page 'dress' is open,
    // it points to the gun tab; once 'gun' is selected, it points to the row of that gun.
    return isTabOpen ? tab.list.rowAt(goodsOfType(goods.Type).indexOf(goods)) : tab.button;
  }
}

function openGoods({ ID }: SchoolGoods): void {
  const goods = { id: ID, num: MAX_PURCHASE_AMOUNT };
  WindowMgr.Instance.openWindow(GoodsWnd, { type: GoodsLocation.Shop, goods });
}

/** Shows the goods with their current state, and scrolls to those to buy, equip or sell next. */
function showGoodsForSale(list: List, goods: readonly SchoolGoods[]): void {
  list.count = goods.length;
  const recommendedGoods = nextHomeStep()?.goods;
  // The next step may concern goods of another type, or none, and then this list isn't scrolled.
  // The goods are matched by identity, not by ID.
  if (recommendedGoods && goods.includes(recommendedGoods)) list.scrollTo(goods.indexOf(recommendedGoods));
}

function showShopItem(item: ShopItem, row: SchoolGoods): void {
  item.icon = pictureUrlOf(row);
  item.name = row.Name;
  item.text = row.Name;
  item.m_about.text = effectTextOf(row);
  showPrice(item, row.Price, GameData.inst.SchoolCoin);
  // The page 'owned' stands for equipped goods only: others show 'sale', even if the player has
  // them.
  const isEquipped = row === equippedOfType(row.Type);
  item.m_state.selectedPage = isEquipped ? 'owned' : 'sale';
}
