import type { Exchange } from '#core/rows/zezOzovud';
import { TableMgr } from '#core/TableMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ExchangeListWnd } from '../ui/ZezOzovud.gen.ts';
import { WareListWindow } from './WareListWindow.ts';
import { ZezOzovudExchangeBuyWindow } from './ZezOzovudExchangeBuyWindow.ts';

/** Coins of one type for those of another. */
export class ZezOzovudExchangeWindow extends WareListWindow<Exchange> {
  constructor() {
    super(ExchangeListWnd, TableMgr.inst.sys_Exchange.getArr());
  }

  protected override onItemClick(offer: Exchange): void {
    WindowMgr.Instance.openWindow(ZezOzovudExchangeBuyWindow, offer);
  }
}
