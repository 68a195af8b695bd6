import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { MaoEquipSlot, MaoGoodsType } from '#savedata/parts/DavGoods';
import { PointingHand } from '#shell/effects/PointingHand';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { StoredGoods } from '../goods/AmountWindow.ts';
import { showGoods } from '../goods/goods.ts';
import { MaoBagWindow } from '../goods/MaoBagWindow.ts';
import { MaoGoodsActionWindow } from '../goods/MaoGoodsActionWindow.ts';
import { showEq } from '../goods/showEq.ts';
import { showThan } from '../goods/traits.ts';
import { WornItemWnd } from '../goods/WornItemWnd.ts';
import { MaoReadyWnd, ZbCkItem } from '../ui/DovaVev.gen.ts';
import { MaoScreen } from '../windows.ts';
import { chooseFirstKind, setUpKinds } from './kinds.ts';
import { isBetterArmour, nextStep } from './nextStep.ts';
import { addRoom, enterRoom } from './rooms.ts';
import { allGoods, finestGoods, goodsOf, loot } from './warehouse.ts';

/** On every page so many goods are seen at once. */
const UNSCROLLED = 15;

/** What the cat wears, beside the warehouse with all that it could wear, sell or take along. */
export class MaoEquipmentWindow extends MaoScreen<MaoReadyWnd> {
  private m_datas: readonly StoredGoods[] = [];

  constructor() {
    super(MaoReadyWnd);
  }

  protected override onConstruct(): void {
    const { view } = this;
    this.setCloseButton(view.m_closeBtn);
    this.addButton(view.m_bagBtn, () => WindowMgr.Instance.openWindow(MaoBagWindow));
    this.addButton(view.m_shopBtn, () => {
      this.close();
      enterRoom('shop');
    });
    for (const { place } of this.places) this.addButton(place);
    setUpKinds(view, (kind) => this.showList(goodsOf(kind)));
    view.m_menu1.onChange(this, this.onMenu1Changed);
    view.m_list.setRenderer(ZbCkItem, (item, i) => this.renderListItem(item, this.m_datas[i]!));
    view.m_list.onClickRow = (item, i) => this.itemOnclick(this.m_datas[i]!, item);
    view.m_hand.addScript(new PointingHand(() => this.nextForNewcomer(), { staysInsideTarget: true }));
  }

  protected override onShow(): void {
    super.onShow();
    for (const event of [
      EventNames.MVC_Buy_Goods,
      EventNames.MVC_SELL_GOODS,
      EventNames.MVC_IN_BAG,
      EventNames.MVC_BAG_IN_CK,
    ])
      EventBus.On(event, this, this.onMenu1Changed);
    EventBus.On(EventNames.MVC_Wear_EQ, this, this.onWearEq);
    this.onWearEq();
  }

  // ---- What is worn

  /** Each place with its slot and what it holds. */
  private get places() {
    const { view } = this;
    const { HelmetID, ClothingID, PackageID, Gun_1, Gun_2 } = GameData.inst.WearEq;
    return [
      { place: view.m_tk, slot: MaoEquipSlot.Helmet, held: HelmetID },
      { place: view.m_yf, slot: MaoEquipSlot.Clothing, held: ClothingID },
      { place: view.m_bb, slot: MaoEquipSlot.Package, held: PackageID },
      { place: view.m_gun0, slot: MaoEquipSlot.Gun_1, held: Gun_1 },
      { place: view.m_gun1, slot: MaoEquipSlot.Gun_2, held: Gun_2 },
    ];
  }

  private onWearEq(): void {
    showEq(this.view);
    this.onMenu1Changed();
  }

  protected override onClickButton(clicked: DisplayObject): void {
    const worn = this.places.find(({ place }) => place === clicked);
    if (worn?.held) WindowMgr.Instance.openWindow(WornItemWnd, { pos: worn.slot });
  }

  // ---- The warehouse

  /** Shows the page anew, from its first kind on. */
  private onMenu1Changed(): void {
    const { selectedPage } = this.view.m_menu1;
    const kind = chooseFirstKind(this.view);
    if (kind) this.showList(goodsOf(kind));
    else if (selectedPage === 'loot') this.showList(loot());
    else this.showList(selectedPage === 'finest' ? finestGoods() : allGoods());
  }

  private showList(goods: readonly StoredGoods[]): void {
    const { m_list, m_places, m_empty } = this.view;
    this.m_datas = goods;
    // Beneath rows that can be scrolled they would peep out.
    m_places.visible = goods.length <= UNSCROLLED;
    m_list.count = goods.length;
    m_empty.text = goods.length ? '' : '这里还是空的';
    if (!goods.length) return;
    m_list.selectedIndex = 0;
    // The warehouse is long: whoever is led to something sees it at once.
    m_list.scrollTo(Math.max(0, this.nextRow));
  }

  private renderListItem(item: ZbCkItem, { type, data, num }: StoredGoods): void {
    item.name = data.Name;
    showGoods(item, data, String(num));
    showThan(item, type, data.ID);
  }

  private itemOnclick(goods: StoredGoods, item: DisplayObject): void {
    WindowMgr.Instance.openWindow(MaoGoodsActionWindow, { data: goods, obj: item, goodsType: goods.type });
  }

  /** Leads to what has to be worn, packed or sold, to the package or to the shop, and out when all is done. */
  private nextForNewcomer(): DisplayObject | null {
    const { view, nextRow } = this;
    switch (nextStep()) {
      case 'gun':
      case 'bullets':
        return view.m_shopBtn;
      case 'unload':
        return view.m_bagBtn;
      case 'wear':
      case 'pack':
      case 'dress':
      case 'sell':
        return nextRow < 0 ? view.m_all : view.m_list.rowAt(nextRow);
      case 'raid':
        return view.m_closeBtn;
      default:
        return null;
    }
  }

  /** Where the best of what is needed next lies in the list; -1 if it is on another page. */
  private get nextRow(): number {
    const step = nextStep();
    const needed = NEEDED[step ?? ''];
    const [best] = this.m_datas
      .filter(({ type, data }) => (step === 'dress' ? isBetterArmour(type, data.ID) : type === needed))
      .toSorted((a, b) => b.data.Price - a.data.Price);
    return best ? this.m_datas.indexOf(best) : -1;
  }
}

/** What the warehouse has for some of the next steps. */
const NEEDED: Readonly<Record<string, MaoGoodsType>> = {
  wear: MaoGoodsType.Goods_qx,
  pack: MaoGoodsType.Goods_zd,
  sell: MaoGoodsType.Goods_bm,
};

addRoom('warehouse', MaoEquipmentWindow);
