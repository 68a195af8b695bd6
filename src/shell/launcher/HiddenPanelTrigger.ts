import { interfaceClock, Script } from '#engine';
import { WindowMgr } from '../window/WindowMgr.ts';
import { HiddenPanelWnd } from './HiddenPanelWnd.ts';

const TAPS = 20;
const FORGOTTEN_AFTER_MS = 60_000;

/** Many taps on a place where nothing is to be seen open the hidden page. */
export class HiddenPanelTrigger extends Script {
  private taps = 0;

  override awake(): void {
    interfaceClock.loop(FORGOTTEN_AFTER_MS, this, this.forget);
  }

  override click(): void {
    this.taps++;
    if (this.taps >= TAPS) WindowMgr.Instance.openWindow(HiddenPanelWnd);
  }

  private forget(): void {
    this.taps = 0;
  }
}
