import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { SchoolGoods } from '#core/rows/school';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { Stack } from '#savedata/stacks';
import { setUpAmountSlider } from '#shell/controls/setUpAmountSlider';
import { PointingHand } from '#shell/effects/PointingHand';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { effectTextOf, goodsRowOf, hasSpaceToEquip, isBagFull, isEquipment, pictureUrlOf } from '../goods.ts';
import { SchoolGoodsType } from '../kinds.ts';
import { nextHomeStep } from '../nextHomeStep.ts';
import { GoodsWnd as GoodsView } from '../ui/GameSchool.gen.ts';
import { SchoolVideoCashWindow } from './SchoolVideoCashWindow.ts';

/** Where the goods are. The available actions depend on it. */
export enum GoodsLocation {
  Found = 0,
  Bag = 1,
  /** In the bag while the player is at home, where goods can be sold. */
  Home = 2,
  Shop = 3,
}

/** Where the hand points on a button, as a share of its width. There it doesn't cover the amount slider. */
const FINGERTIP_X_SHARE = 0.1;

/** Food and medicine. */
const isConsumable = ({ Type }: SchoolGoods): boolean => Type === SchoolGoodsType.Goods_Drug;

interface GoodsWndData {
  readonly type: GoodsLocation;
  readonly goods: Stack;
}

/** Shows an item with buttons to pick up, drop, use, sell or buy it. */
export class GoodsWnd extends PopUp<GoodsView, GoodsWndData> {
  constructor() {
    super(GoodsView);
  }

  protected override onConstruct(): void {
    const { view } = this;
    this.setCloseButton(view.m_noBtn);
    this.addButton(view.m_getBtn, () => this.closeAndRun((goods) => this.pickUp(goods)));
    this.addButton(view.m_dqBtn, () => this.closeAndRun(() => this.drop()));
    this.addButton(view.m_sellBtn, () => this.closeAndRun(() => this.sell()));
    this.addButton(view.m_useBtn, () => this.closeAndRun(() => this.eatOrEquip()));
    this.addButton(view.m_buyBtn, () => this.buy());
    setUpAmountSlider(view.m_tiao, view.m_jianBtn, view.m_jiaBtn, () => this.showPrice());
    view.m_pointer.addScript(
      new PointingHand(() => this.targetToPress(), { fingertipXShare: FINGERTIP_X_SHARE }),
    );
  }

  /** The slider starts at one piece of goods to buy or to consume, and at all pieces of goods to sell or drop. */
  protected override onShow(): void {
    super.onShow();
    const { uiOpenData, row } = this;
    if (!uiOpenData || !row) return;
    const { type: location, goods } = uiOpenData;
    const { m_type, m_tiao: amountSlider } = this.view;
    const startsAtOne = location === GoodsLocation.Shop || isConsumable(row);
    m_type.selectedIndex = location;
    this.showGoods(row);
    amountSlider.max = goods.num;
    amountSlider.value = startsAtOne ? 1 : goods.num;
    this.showPrice();
  }

  private showGoods(row: SchoolGoods): void {
    const { view } = this;
    const isUsable = isEquipment(row) || isConsumable(row);
    // Each piece of equipment has its own entry in the bag, so there is no amount to choose.
    view.m_ts.selectedPage = isEquipment(row) ? 'single' : 'many';
    view.m_Quality.selectedIndex = row.Quality - 1;
    view.m_icon.icon = pictureUrlOf(row);
    view.m_nameTF.text = row.Name;
    view.m_infoTF.text = effectTextOf(row);
    view.m_use.selectedPage = isUsable ? 'usable' : 'useless';
  }

  private get row(): SchoolGoods | undefined {
    return this.uiOpenData ? goodsRowOf(this.uiOpenData.goods) : undefined;
  }

  /** The amount that the player has chosen with the slider. */
  private get amount(): number {
    return this.view.m_tiao.value;
  }

  private get totalPrice(): number {
    return (this.row?.Price ?? 0) * this.amount;
  }

  private showPrice(): void {
    const { m_priceTF, m_countTF } = this.view;
    m_countTF.text = `×${this.amount}`;
    // Diary pages have no price.
    m_priceTF.text = this.totalPrice ? `${this.totalPrice}金币` : '';
  }

  // ---- Actions

  private closeAndRun(action: (goods: Stack) => void): void {
    this.close();
    if (this.uiOpenData) action(this.uiOpenData.goods);
  }

  private pickUp(goods: Stack): void {
    EventBus.Send(EventNames.MVC_PICK_GOODS, [goods]);
  }

  private drop(): void {
    EventBus.Send(EventNames.MVC_DROP_GOODS, [this.row?.ID, this.amount]);
  }

  private sell(): void {
    GameData.inst.SchoolCoin += this.totalPrice;
    SoundMgr.instance.playSound('School/coins');
    this.drop();
  }

  private eatOrEquip(): void {
    const { row } = this;
    if (!row) return;
    if (isConsumable(row)) this.eatChosenAmount(row.ID);
    else if (hasSpaceToEquip(row)) this.equip(row.ID);
    else Tips.showTips('背包已满');
  }

  private eatChosenAmount(id: number): void {
    for (let i = 0; i < this.amount; i++) EventBus.Send(EventNames.MVC_USE_GOODS, [id]);
    SoundMgr.instance.playSound('School/eat');
    this.drop();
  }

  private equip(id: number): void {
    SoundMgr.instance.playSound('School/equip');
    EventBus.Send(EventNames.MVC_EQUIP, [id]);
  }

  /** If the player has too few coins, a video offers more. */
  private buy(): void {
    const { row, totalPrice } = this;
    if (!row) return;
    if (GameData.inst.SchoolCoin < totalPrice) {
      WindowMgr.Instance.openWindow(SchoolVideoCashWindow);
      return;
    }
    if (isBagFull()) {
      Tips.showTips('背包已满');
      return;
    }
    GameData.inst.SchoolCoin -= totalPrice;
    GameData.inst.addSchoolBag(row.ID, this.amount);
    this.close();
    SoundMgr.instance.playSound('School/coins');
    Tips.showTips('购买成功');
  }

  /** Returns the button for the next step at home, if it concerns this item. */
  private targetToPress(): DisplayObject | null {
    const { m_buyBtn, m_useBtn, m_sellBtn } = this.view;
    const step = nextHomeStep();
    const location = this.uiOpenData?.type;
    if (!step || step.goods !== this.row) return null;
    if (step.action === 'buy') return location === GoodsLocation.Shop ? m_buyBtn : null;
    if (location !== GoodsLocation.Home) return null;
    return step.action === 'equip' ? m_useBtn : m_sellBtn;
  }
}
