import { hiddenPanel } from '../ui/Home.gen.ts';
import { BaseWindow } from '../window/BaseWindow.ts';

/** What many taps on the mascot find. One more takes it away. */
export class HiddenPanelWnd extends BaseWindow<hiddenPanel> {
  constructor() {
    super(hiddenPanel, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view);
  }
}
