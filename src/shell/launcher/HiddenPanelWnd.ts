import { hiddenPanel } from '../ui/Home.gen.ts';
import { BaseWindow } from '../window/BaseWindow.ts';

/** A hidden panel that opens after many taps on the mascot. Another tap closes it. */
export class HiddenPanelWnd extends BaseWindow<hiddenPanel> {
  constructor() {
    super(hiddenPanel, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view);
  }
}
