/*
 * Lists the contents of a treasure box and opens the item window for the one that is clicked.
 * Nothing is removed on the click itself: only when `BagXXItemWnd` has put the item into the bag
 * does `MVC_BOX_GET` arrive, and then the list is shortened and drawn again.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import type { ZavIrovEquipment } from '#savedata/parts/ZavIrov';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ItemCellXX, BaoXXWnd as View } from '../ui/GameZavIrov.gen.ts';
import { BagXXItemWnd, ItemPage } from './BagXXItemWnd.ts';
import { isBagFull, showItem } from './items.ts';

/**
 * The window of a treasure box ("bao" in Chinese). The list of items belongs to the box, so items that the player takes
 * are removed from it.
 */
export class BaoXXWnd extends PopUp<View, ZavIrovEquipment[]> {
  constructor() {
    super(View, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    const { m_list, m_closeBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    m_list.setRenderer(ItemCellXX, (cell, i) => showItem(cell, this.items[i]));
    m_list.onClickRow = (_cell, i) => {
      const item = this.items[i];
      if (item) WindowMgr.Instance.openWindow(BagXXItemWnd, { item, type: ItemPage.InBox, isGame: false });
    };
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_BOX_GET, this, this.onBoxGet);
    this.showItems();
  }

  private showItems(): void {
    this.view.m_list.count = this.items.length;
    this.view.m_hint.text = this.hintText;
  }

  private get hintText(): string {
    // Checked first, so a full bag is reported even if the box is empty.
    if (isBagFull()) return '背包满了，带回家吧';
    if (this.items.length === 0) return '宝箱空了';
    return '点一下宝物，装进背包';
  }

  private get items(): ZavIrovEquipment[] {
    // Returns the box's own array and not a copy, so removing an item here changes the box.
    // Without data, the window shows an empty box.
    return this.uiOpenData ?? [];
  }

  private onBoxGet(item: ZavIrovEquipment): void {
    remove(this.items, item);
    // Also renews the hint, since the item may have filled the bag or emptied the box.
    this.showItems();
  }
}
