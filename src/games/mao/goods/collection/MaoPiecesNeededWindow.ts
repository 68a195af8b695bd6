import { WindowMgr } from '#shell/window/WindowMgr';
import { PieceTipWnd } from '../../ui/DovaVev.gen.ts';
import { MaoPopUp } from '../../windows.ts';
import { MaoBoxWindow } from './MaoBoxWindow.ts';

/** Says that the player needs more pieces for the mecha, and leads to the boxes that contain them. */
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
