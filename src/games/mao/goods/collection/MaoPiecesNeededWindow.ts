import { WindowMgr } from '#shell/window/WindowMgr';
import { PieceTipWnd } from '../../ui/DovaVev.gen.ts';
import { MaoPopUp } from '../../windows.ts';
import { MaoBoxWindow } from './MaoBoxWindow.ts';

/** Too few pieces for the mecha yet, and where there are more. */
export class MaoPiecesNeededWindow extends MaoPopUp<PieceTipWnd> {
  constructor() {
    super(PieceTipWnd);
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    this.addButton(this.view.m_okBtn, () => {
      WindowMgr.Instance.openWindow(MaoBoxWindow);
      this.close();
    });
  }
}
