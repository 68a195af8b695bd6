import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import { showValue } from '#shell/controls/showValue';
import { WindowMgr } from '#shell/window/WindowMgr';
import { EatingCoin } from '../ui/ZovaraZuz.gen.ts';
import { EatingCoinWnd } from './EatingCoinWnd.ts';
import { ZovaraZuzData } from './ZovaraZuzData.ts';

/** The coins, wherever they are shown; a tap leads to more of them. */
export class EatingCoinLabel extends EatingCoin {
  protected override onConstruct(): void {
    super.onConstruct();
    showValue(this, EventNames.MVC_CASH_CHANGE, () => Utils.FormatCoin(ZovaraZuzData.inst.coin));
    this.onClick = () => WindowMgr.Instance.openWindow(EatingCoinWnd, { level: 0 });
  }
}
