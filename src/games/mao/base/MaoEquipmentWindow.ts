import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import { MaoEquipSlot } from '#savedata/parts/DavGoods';
import { PointingHand } from '#shell/effects/PointingHand';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { StoredGoods } from '../goods/AmountWindow.ts';
import { GoodsType } from '../goods/GoodsType.ts';
import { showGoodsItem } from '../goods/goods.ts';
import { MaoBagWindow } from '../goods/MaoBagWindow.ts';
import { MaoGoodsActionWindow } from '../goods/MaoGoodsActionWindow.ts';
import { showEquipment } from '../goods/showEquipment.ts';
import { showComparison } from '../goods/stats.ts';
import { WornItemWnd } from '../goods/WornItemWnd.ts';
import { MaoReadyWnd, ZbCkItem } from '../ui/DovaVev.gen.ts';
import { MaoScreen } from '../windows.ts';
import { registerBaseWindow, switchBaseWindow } from './baseWindows.ts';
import { selectFirstCategory, setUpCategoryTabs } from './categoryTabs.ts';
import { isBetterArmour, nextStep } from './nextStep.ts';
import { allStoredGoods, storedGoodsInCategory, storedRareGoods, storedTradeGoods } from './warehouse.ts';

/** Number of goods that fit on a page without scrolling. */
const MAX_GOODS_WITHOUT_SCROLLING = 15;

/** Sent when the contents of the warehouse have changed. */
const WAREHOUSE_EVENTS = [
  EventNames.MVC_Buy_Goods,
  EventNames.MVC_SELL_GOODS,
  EventNames.MVC_IN_BAG,
  EventNames.MVC_BAG_IN_CK,
] as const;

/** The cat's equipment and the warehouse. From here, the player equips, sells or packs goods. */
export class MaoEquipmentWindow extends MaoScreen<MaoReadyWnd> {
  /** The goods in the list. */
  private m_datas: readonly StoredGoods[] = [];

  constructor() {
    super(MaoReadyWnd);
  }

  protected override onConstruct(): void {
    const { view } = this;
    this.setCloseButton(view.m_closeBtn);
    this.addButton(view.m_bagBtn, () => WindowMgr.Instance.openWindow(MaoBagWindow));
    this.addButton(view.m_shopBtn, () => switchBaseWindow(this, 'shop'));
    for (const { button } of this.equipmentSlots) this.addButton(button, () => this.onClickButton(button));
    this.initGoodsList();
    view.m_hand.addScript(new PointingHand(() => this.pointingHandTarget(), { staysInsideTarget: true }));
  }

  /** The player selects a page, then a category if the page has any, and then presses goods in the list. */
  private initGoodsList(): void {
    const { view } = this;
    view.m_menu1.onChange(this, this.onMenu1Changed);
    setUpCategoryTabs(view, (category) => this.showList(storedGoodsInCategory(category)));
    view.m_list.setRenderer(ZbCkItem, (item, i) => this.renderListItem(item, this.m_datas[i]!));
    view.m_list.onClickRow = (item, i) => this.itemOnclick(this.m_datas[i]!, item);
  }

  protected override onShow(): void {
    super.onShow();
    for (const event of WAREHOUSE_EVENTS) EventBus.On(event, this, this.onMenu1Changed);
    EventBus.On(EventNames.MVC_Wear_EQ, this, this.onWearEq);
    this.onWearEq();
  }

  // ---- Equipment

  /** The buttons of the equipment slots, and what is in the slots. */
  private get equipmentSlots() {
    const { view } = this;
    const { HelmetID, ClothingID, PackageID, Gun_1, Gun_2 } = GameData.inst.WearEq;
    return [
      { button: view.m_tk, slot: MaoEquipSlot.Helmet, content: HelmetID },
      { button: view.m_yf, slot: MaoEquipSlot.Clothing, content: ClothingID },
      { button: view.m_bb, slot: MaoEquipSlot.Package, content: PackageID },
      { button: view.m_gun0, slot: MaoEquipSlot.Gun_1, content: Gun_1 },
      { button: view.m_gun1, slot: MaoEquipSlot.Gun_2, content: Gun_2 },
    ];
  }

  private onWearEq(): void {
    showEquipment(this.view);
    this.onMenu1Changed();
  }

  protected override onClickButton(clicked: DisplayObject): void {
    const clickedSlot = this.equipmentSlots.find(({ button }) => button === clicked);
    if (clickedSlot?.content) WindowMgr.Instance.openWindow(WornItemWnd, { pos: clickedSlot.slot });
  }

  // ---- The warehouse

  /** Shows the page from the start, with its first category. */
  private onMenu1Changed(): void {
    const category = selectFirstCategory(this.view);
    this.showList(category ? storedGoodsInCategory(category) : this.goodsOnPageWithoutTabs());
  }

  private goodsOnPageWithoutTabs(): readonly StoredGoods[] {
    const { selectedPage } = this.view.m_menu1;
    if (selectedPage === 'loot') return storedTradeGoods();
    if (selectedPage === 'finest') return storedRareGoods();
    return allStoredGoods();
  }

  /** Lists goods in front of a grid of empty slots. The grid can't scroll, so it's only shown if all goods fit on it. */
  private showList(goods: readonly StoredGoods[]): void {
    const { m_list, m_places: emptySlots, m_empty: emptyPageText } = this.view;
    this.m_datas = goods;
    emptySlots.visible = goods.length > 0 && goods.length <= MAX_GOODS_WITHOUT_SCROLLING;
    m_list.count = goods.length;
    emptyPageText.text = goods.length ? '' : '这里还是空的';
    if (goods.length) this.scrollToNeededItem();
  }

  /** Selects the first row, but scrolls to the item that the next step needs. Without one, the list starts at the top. */
  private scrollToNeededItem(): void {
    const { m_list } = this.view;
    m_list.selectedIndex = 0;
    m_list.scrollTo(Math.max(0, this.rowIndexForNextStep));
  }

  private renderListItem(item: ZbCkItem, { type, data, num }: StoredGoods): void {
    item.name = data.Name;
    showGoodsItem(item, data, String(num));
    showComparison(item, type, data.ID);
  }

  private itemOnclick(goods: StoredGoods, item: DisplayObject): void {
    WindowMgr.Instance.openWindow(MaoGoodsActionWindow, { data: goods, obj: item, goodsType: goods.type });
  }

  /** Until the cat is ready for a raid, the hand points to the goods, the bag or the shop that the next step needs. */
  private pointingHandTarget(): DisplayObject | null {
    const { m_shopBtn, m_bagBtn, m_closeBtn } = this.view;
    const step = nextStep();
    if (!step) return null;
    if (step === 'gun' || step === 'bullets') return m_shopBtn;
    if (step === 'unload') return m_bagBtn;
    // Raids start from the home window, which is behind this one.
    if (step === 'raid') return m_closeBtn;
    // For all other steps, the player presses the item in the list to equip, pack or sell it.
    return this.neededItemOrItsTab;
  }

  /** The item that the next step needs. If this page doesn't have it, the tab for the page with all goods. */
  private get neededItemOrItsTab(): DisplayObject | null {
    const { m_all: allGoodsTab, m_list } = this.view;
    const rowIndex = this.rowIndexForNextStep;
    return rowIndex < 0 ? allGoodsTab : m_list.rowAt(rowIndex);
  }

  /** Row of the most expensive item that the next step needs; -1 if this page has none. */
  private get rowIndexForNextStep(): number {
    const step = nextStep();
    const [mostExpensive] = this.m_datas
      .filter((goods) => isNeededForStep(step, goods))
      .toSorted((a, b) => b.data.Price - a.data.Price);
    return mostExpensive ? this.m_datas.indexOf(mostExpensive) : -1;
  }
}

function isNeededForStep(step: string | null, { type, data }: StoredGoods): boolean {
  if (step === 'dress') return isBetterArmour(type, data.ID);
  return type === GOODS_TYPE_BY_STEP[step ?? ''];
}

/** The type of goods that the player needs for a step. */
const GOODS_TYPE_BY_STEP: Readonly<Record<string, MaoGoodsType>> = {
  wear: GoodsType.Weapon,
  pack: GoodsType.Bullet,
  sell: GoodsType.TradeGood,
};

registerBaseWindow('warehouse', MaoEquipmentWindow);
