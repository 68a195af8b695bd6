/*
 * Feeds the rows of the exchange table to the common shop list and sends a clicked offer on to its
 * detail window, from where the amount window opens.
 */
import type { Exchange } from '#core/rows/zezOzovud';
import { TableMgr } from '#core/TableMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ExchangeListWnd } from '../ui/ZezOzovud.gen.ts';
import { ShopListWindow } from './ShopListWindow.ts';
import { ZezOzovudExchangeBuyWindow } from './ZezOzovudExchangeBuyWindow.ts';

/** Lists all exchange offers: coins of one type for coins of another. */
export class ZezOzovudExchangeWindow extends ShopListWindow<Exchange> {
  constructor() {
    // The rows are passed on uncopied, and the offer handed to the next window is one of these
    // objects.
    super(ExchangeListWnd, TableMgr.inst.sys_Exchange.getArr());
  }

  protected override onItemClick(offer: Exchange): void {
    WindowMgr.Instance.openWindow(ZezOzovudExchangeBuyWindow, offer);
  }
}
