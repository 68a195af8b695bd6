import { PopUp } from '#shell/window/PopUp';
import { DeathWnd as View } from '../ui/GameZaRUD.gen.ts';

/** Shown after a death. The player is already back at the starting position with full health. */
export class DeathWnd extends PopUp<View> {
  constructor() {
    super(View);
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_okBtn);
  }
}
