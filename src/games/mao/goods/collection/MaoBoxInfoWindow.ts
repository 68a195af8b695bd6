import { KanTanInfoWnd } from '../../ui/DovaVev.gen.ts';
import { MaoPopUp } from '../../windows.ts';

/** Shows the chances for the contents of a box. */
export class MaoBoxInfoWindow extends MaoPopUp<KanTanInfoWnd> {
  constructor() {
    super(KanTanInfoWnd, { showEffect: false });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
  }
}
