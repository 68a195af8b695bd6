/*
 * Offers one stack from the bag for sale, at the normal or the doubled price. The stack is read
 * once when the window is constructed, and both selling buttons end in `sellAll`, which differs
 * only by its factor.
 */
import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { Tips } from '#core/Tips';
import type { Stack } from '#savedata/stacks';
import { PopUp } from '#shell/window/PopUp';
import { soloBelongings } from '../Belongings.ts';
import { sellAllOf } from '../crafting.ts';
import { itemById } from '../items.ts';
import { HjmwItemType } from '../itemTypes.ts';
import { showItem } from '../showItem.ts';
import { ItemWnd } from '../ui/GameHjmWorld.gen.ts';

/** Sells all items of one kind. After a video, the price is doubled. */
export class HjmwSellWindow extends PopUp<ItemWnd, Stack> {
  constructor() {
    super(ItemWnd, { pausesGame: true });
  }

  protected override onConstruct(): void {
    const { m_c1, m_icon, m_coinTF, m_okBtn, m_videoBtn, m_closeBtn } = this.view;
    const { id, num } = this.uiOpenData!;
    const item = itemById(id)!;
    showItem(m_icon, item, `${num}`);
    // This is the price without a video: 12 items at 5 each show 60, and the video button sells
    // them at factor 2.
    m_coinTF.text = `${item.Price * num}`;
    m_c1.selectedPage = item.Type === HjmwItemType.ShopWp ? 'diamond' : 'coin';
    this.setCloseButton(m_closeBtn);
    this.addButton(m_okBtn, () => this.sellAll(item, { priceFactor: 1 }));
    this.addVideoButton(m_videoBtn, () => this.sellAll(item, { priceFactor: 2 }));
  }

  private sellAll(item: HjmWorldTool, { priceFactor }: { priceFactor: 1 | 2 }): void {
    sellAllOf(item, soloBelongings, priceFactor);
    Tips.showTips('出售成功');
    this.dismiss();
  }
}
