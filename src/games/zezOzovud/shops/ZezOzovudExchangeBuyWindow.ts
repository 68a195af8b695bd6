import type { Exchange } from '#core/rows/zezOzovud';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ShopBuyCoinWnd } from '../ui/ZezOzovud.gen.ts';
import { PurchaseWindow } from './PurchaseWindow.ts';
import { ZezOzovudExchangeAmountWindow } from './ZezOzovudExchangeAmountWindow.ts';

/** Shows an exchange offer. The button opens the window for the number of exchanges. */
export class ZezOzovudExchangeBuyWindow extends PurchaseWindow<Exchange> {
  constructor() {
    super(ShopBuyCoinWnd);
  }

  protected override buy(offer: Exchange): void {
    WindowMgr.Instance.openWindow(ZezOzovudExchangeAmountWindow, offer);
  }
}
