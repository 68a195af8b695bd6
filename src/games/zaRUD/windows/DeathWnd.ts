import { PopUp } from '#shell/window/PopUp';
import { DeathWnd as View } from '../ui/GameZaRUD.gen.ts';

/** Tells somebody that he has fallen. He stands where he began already, with all his life. */
export class DeathWnd extends PopUp<View> {
  constructor() {
    super(View);
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_okBtn);
  }
}
