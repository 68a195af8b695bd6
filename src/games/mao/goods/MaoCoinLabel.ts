import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { showValue } from '#shell/controls/showValue';
import { WindowMgr } from '#shell/window/WindowMgr';
import { CoinLabel } from '../ui/DovaVev.gen.ts';
import { MaoCoinWindow } from './MaoCoinWindow.ts';

/** The Dav coins, on every screen that shows them; a tap leads to more. */
export class MaoCoinLabel extends CoinLabel {
  protected override onConstruct(): void {
    super.onConstruct();
    showValue(this, EventNames.MVC_CASHMAO_CHANGE, () => GameData.inst.CoinMao);
    this.onClick = () => WindowMgr.Instance.openWindow(MaoCoinWindow);
  }
}
