import { CenterTips } from '#core/CenterTips';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import { PointingHand } from '#shell/effects/PointingHand';
import { WindowMgr } from '#shell/window/WindowMgr';
import { GoodsActionWnd } from '../ui/DovaVev.gen.ts';
import { MaoPopUp } from '../windows.ts';
import type { StoredGoods } from './AmountWindow.ts';
import { countMissingBullets } from './ammunition.ts';
import { GoodsType } from './GoodsType.ts';
import { isWearable, sellPriceOf } from './goods.ts';
import { MaoPutInBagWindow } from './MaoPutInBagWindow.ts';
import { MaoSellWindow } from './MaoSellWindow.ts';
import { showDetails } from './showDetails.ts';

interface ChosenGoods {
  readonly data: StoredGoods;
  readonly goodsType: MaoGoodsType;
  /** The pressed item of the list. */
  readonly obj?: DisplayObject;
}

/** The details of an item in the warehouse, with buttons to equip, sell or pack it. */
export class MaoGoodsActionWindow extends MaoPopUp<GoodsActionWnd, ChosenGoods> {
  constructor() {
    super(GoodsActionWnd, { nativeAd: null });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_eqBtn, m_sellBtn, m_inBagBtn, m_hand } = this.view;
    const windows = WindowMgr.Instance;
    this.setCloseButton(m_closeBtn);
    this.addActionButton(m_eqBtn, (goods, type) => equip(type, goods.data.ID));
    this.addActionButton(m_sellBtn, (goods, type) =>
      windows.openWindow(MaoSellWindow, { data: goods, goodsType: type }),
    );
    this.addActionButton(m_inBagBtn, (goods) => windows.openWindow(MaoPutInBagWindow, goods));
    m_hand.addScript(new PointingHand(() => (this.isMissingAmmunition ? m_inBagBtn : null)));
  }

  /** Shows the chosen goods until they are sold or packed. */
  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_SELL_GOODS, this, this.close);
    EventBus.On(EventNames.MVC_IN_BAG, this, this.close);

    const { data: storedGoods, goodsType } = this.uiOpenData!;
    const goods = storedGoods.data;
    showDetails(this.view, goodsType, goods, sellPriceOf(goodsType, goods));
    this.view.m_use.selectedPage = usagePage(goodsType);
  }

  /** Whether the cat has too few bullets for a raid. Then a hand points to the button that packs them. */
  private get isMissingAmmunition(): boolean {
    return this.uiOpenData?.goodsType === GoodsType.Bullet && countMissingBullets() > 0;
  }

  private addActionButton(
    button: DisplayObject,
    action: (goods: StoredGoods, type: MaoGoodsType) => void,
  ): void {
    this.addButton(button, () => {
      this.close();
      const { data, goodsType } = this.uiOpenData!;
      action(data, goodsType);
    });
  }
}

function usagePage(type: MaoGoodsType): string {
  if (type === GoodsType.TradeGood) return 'sold';
  return isWearable(type) ? 'worn' : 'carried';
}

/** Equips an item of the warehouse. This fails for accessories that fit none of the cat's guns. */
function equip(type: MaoGoodsType, id: number): void {
  const game = GameData.inst;
  if (!game.wearEq(type, id)) {
    CenterTips.showTips('装备失败！');
    return;
  }
  // For the other types, `wearEq` has already taken the item out of the warehouse.
  if (type === GoodsType.Weapon || type === GoodsType.Accessory) game.delWarehouse(type, id, 1);
  EventBus.Send(EventNames.MVC_Wear_EQ);
}
