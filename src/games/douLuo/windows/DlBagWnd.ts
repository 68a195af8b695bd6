/*
 * Draws the saved bag as a list of slots and opens the details of the pressed one. The renderer
 * and press handler are set once at construction, and showItems then redraws on show, on each bag
 * change and after each press. Slots are known only by their index.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameData } from '#savedata/GameData';
import { Figure } from '#shell/Figure';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Prop } from '../goods.ts';
import { propsInBag, showProp } from '../goods.ts';
import { BagBtn1, DlBagWnd as View } from '../ui/GameDouLuo.gen.ts';
import { DlPropTipsWnd } from './DlPropTipsWnd.ts';

/** Larger than in the game. */
const PLAYER_FIGURE_SCALE = 1.7;

/** The player's bag. A press on an item opens its details. */
export class DlBagWnd extends GameScreen<View> {
  constructor() {
    super(View, { pausesGame: true, closeDispose: true, nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_list, m_hero } = this.view;
    m_hero.addChild(new Figure('DL/tafangrenwu')).scale.set(PLAYER_FIGURE_SCALE);
    this.setCloseButton(m_closeBtn);
    m_list.setRenderer(BagBtn1, (slot, i) => showProp(slot, i));
    // Looks the item up at the time of the press, because the bag can change while the window is
    // open.
    m_list.onClickRow = (_slot, i) => this.openDetails(propsInBag()[i]);
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_BAG_CHANGED, this, this.showItems);
    this.showItems();
  }

  /**
   * An index without an item opens nothing, but the list is still redrawn.
   */
  private openDetails(prop: Prop | null | undefined): void {
    if (prop) WindowMgr.Instance.openWindow(DlPropTipsWnd, prop);
    // The press has selected the item. Drawing the list again removes the frame.
    this.showItems();
  }

  private showItems(): void {
    const { m_list, m_tipTF } = this.view;
    // The count comes from DlBag but presses look in propsInBag(), so both must keep the same
    // length and order.
    m_list.count = GameData.inst.DlBag.length;
    m_tipTF.text = m_list.count ? '点一下看详情' : '包里是空的，去武器铺看看';
  }
}
