import { interfaceClock, Script } from '#engine';
import { WindowMgr } from '../window/WindowMgr.ts';
import { HiddenPanelWnd } from './HiddenPanelWnd.ts';

const REQUIRED_TAPS = 20;
const TAP_RESET_INTERVAL_MS = 60_000;

/** Opens the hidden panel after many taps on an object that doesn't look like a button. */
export class HiddenPanelTrigger extends Script {
  private tapCount = 0;

  override awake(): void {
    interfaceClock.loop(TAP_RESET_INTERVAL_MS, this, this.resetTaps);
  }

  override click(): void {
    this.tapCount++;
    if (this.tapCount >= REQUIRED_TAPS) WindowMgr.Instance.openWindow(HiddenPanelWnd);
  }

  private resetTaps(): void {
    this.tapCount = 0;
  }
}
