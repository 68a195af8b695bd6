/*
 * Shows a bag as a list of goods and turns a click on a row into a call with the matching entry.
 * The list is bound to the bag once, on construction, and then brought up to date at every showing
 * and whenever the bag reports a change.
 */
import { EventBus } from '#core/EventBus';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import type { ViewClass, WindowOptions } from '#shell/window/BaseWindow';
import { BaseWindow } from '#shell/window/BaseWindow';
import type { Component, List } from '#toolkit';
import type { Bag, GoodsAppearance } from './BagPanel.ts';
import { showBag } from './BagPanel.ts';
import type { BagEntry } from './GrowthStore.ts';
import { ZovaraZuzEvents } from './ZovaraZuzEvents.ts';

/** The shop of both games, which shows the player's bag next to the goods. Subclasses define what is sold and how. */
export abstract class GrowthShopWnd<
  View extends Component & { readonly m_list: List; readonly m_pauseBtn: DisplayObject },
> extends BaseWindow<View> {
  constructor(
    viewClass: ViewClass<View>,
    private readonly bag: Bag,
    private readonly appearance: GoodsAppearance,
    options: WindowOptions = {},
  ) {
    // The caller's options are spread last, so they win over the defaults above them.
    super(viewClass, {
      isFullWindow: true,
      hidesWindowsBelow: true,
      closeDispose: true,
      nativeAd: NativeAdType.Other,
      ...options,
    });
  }

  protected override onConstruct(): void {
    const { m_list, m_pauseBtn } = this.view;
    showBag(m_list, this.bag, this.appearance);
    m_list.onClickRow = (_row, index) => {
      // Looked up at the time of the click, so the row is matched against the current bag. An
      // index without an entry does nothing.
      const entry = this.bag.equipment[index];
      if (entry) this.onClickItem(entry);
    };
    // The index sent with the event is ignored: even a mere change of count clears the selection.
    EventBus.On(ZovaraZuzEvents.MVC_UPDATE_EQUIPMENT_LIST, this.view, () => this.onUpdateGoods());
    this.setCloseButton(m_pauseBtn);
  }

  protected override onShow(): void {
    super.onShow();
    this.onUpdateGoods();
  }

  protected onUpdateGoods(): void {
    const { m_list } = this.view;
    m_list.count = this.bag.equipment.length;
    // The selected index may now belong to other goods.
    m_list.selectedIndex = -1;
  }

  protected abstract onClickItem(entry: BagEntry): void;
}
