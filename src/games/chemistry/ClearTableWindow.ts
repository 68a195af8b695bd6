import { EventNames } from '#core/EventNames';
import { PopUp } from '#shell/window/PopUp';
import { ClearWnd } from './ui/GameChemistry.gen.ts';

/** Asks before a table with a finished reaction is cleared. */
export class ClearTableWindow extends PopUp<ClearWnd> {
  constructor() {
    super(ClearWnd, { nativeAd: null });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_yesBtn, () => this.dismiss(EventNames.MVC_RESTART));
    this.setCloseButton(this.view.m_noBtn);
  }
}
