import { CenterTips } from '#core/CenterTips';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import { PointingHand } from '#shell/effects/PointingHand';
import { WindowMgr } from '#shell/window/WindowMgr';
import { GoodsActionWnd } from '../ui/DovaVev.gen.ts';
import { MaoPopUp } from '../windows.ts';
import type { StoredGoods } from './AmountWindow.ts';
import { sellPrice } from './goods.ts';
import { MaoPutInBagWindow } from './MaoPutInBagWindow.ts';
import { MaoSellWindow } from './MaoSellWindow.ts';
import { showDetails } from './showDetails.ts';
import { lackingBullets } from './supplies.ts';

const { Goods_bb, Goods_bm, Goods_pj, Goods_qx, Goods_tk, Goods_yf, Goods_zd } = MaoGoodsType;
const WORN: readonly MaoGoodsType[] = [Goods_bb, Goods_pj, Goods_qx, Goods_tk, Goods_yf];

interface Chosen {
  readonly data: StoredGoods;
  readonly goodsType: MaoGoodsType;
  /** The item of the list that was clicked. */
  readonly obj?: DisplayObject;
}

/** Something from the warehouse: put it on, sell it or carry it along. */
export class MaoGoodsActionWindow extends MaoPopUp<GoodsActionWnd, Chosen> {
  constructor() {
    super(GoodsActionWnd, { nativeAd: null });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_eqBtn, m_sellBtn, m_inBagBtn, m_hand } = this.view;
    const windows = WindowMgr.Instance;
    this.setCloseButton(m_closeBtn);
    this.addChoice(m_eqBtn, ({ data, goodsType }) => wear(goodsType, data.data.ID));
    this.addChoice(m_sellBtn, ({ data, goodsType }) =>
      windows.openWindow(MaoSellWindow, { data, goodsType }),
    );
    this.addChoice(m_inBagBtn, ({ data }) => windows.openWindow(MaoPutInBagWindow, data));
    m_hand.addScript(new PointingHand(() => (this.isNeeded ? m_inBagBtn : null)));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_SELL_GOODS, this, this.close);
    EventBus.On(EventNames.MVC_IN_BAG, this, this.close);
    const { data, goodsType } = this.uiOpenData!;
    showDetails(this.view, goodsType, data.data, sellPrice(goodsType, data.data));
    this.view.m_use.selectedPage = useOf(goodsType);
  }

  /** Whoever sells the bullets that he lacks stands there without a shot. */
  private get isNeeded(): boolean {
    return this.uiOpenData?.goodsType === Goods_zd && lackingBullets() > 0;
  }

  private addChoice(button: DisplayObject, act: (chosen: Chosen) => void): void {
    this.addButton(button, () => {
      this.close();
      act(this.uiOpenData!);
    });
  }
}

function useOf(type: MaoGoodsType): string {
  if (type === Goods_bm) return 'sold';
  return WORN.includes(type) ? 'worn' : 'carried';
}

function wear(type: MaoGoodsType, id: number): void {
  const game = GameData.inst;
  if (!game.wearEq(type, id)) {
    CenterTips.showTips('装备失败！');
    return;
  }
  if (type === Goods_qx || type === Goods_pj) game.delWarehouse(type, id, 1);
  EventBus.Send(EventNames.MVC_Wear_EQ);
}
