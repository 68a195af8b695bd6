import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import { WindowMgr } from '#shell/window/WindowMgr';
import { EatingCoin } from '../ui/ZovaraZuz.gen.ts';
import { EatingCoinWnd } from './EatingCoinWnd.ts';
import { ZovaraZuzData } from './ZovaraZuzData.ts';

/** The coins, wherever they are shown; a tap leads to more of them. */
export class EatingCoinLabel extends EatingCoin {
  protected override onConstruct(): void {
    super.onConstruct();
    EventBus.On(EventNames.MVC_CASH_CHANGE, this, this.initCoin);
    this.initCoin();
    this.onClick = () => WindowMgr.Instance.openWindow(EatingCoinWnd, { level: 0 });
  }

  private initCoin(): void {
    this.text = Utils.FormatCoin(ZovaraZuzData.inst.coin);
  }
}
