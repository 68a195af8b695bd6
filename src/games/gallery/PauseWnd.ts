import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { BaseWindow } from '#shell/window/BaseWindow';
import { PauseDialog } from './ui/Gallery.gen.ts';

/** The game stands still behind it; the window itself does not. It is opened with what leaving does. */
export class PauseWnd extends BaseWindow<PauseDialog, () => void> {
  constructor() {
    super(PauseDialog);
    this.isModel = true;
  }

  protected override onConstruct(): void {
    this.view.m_message.text = '休息一下，随时回来';
    this.view.m_noBtn.text = '离开';
    this.view.m_yesBtn.text = '继续';
    this.addButton(this.view.m_noBtn);
    this.addButton(this.view.m_yesBtn);
  }

  protected override onShow(): void {
    super.onShow();
    gameClock.pause(this);
  }

  protected override onHide(): void {
    super.onHide();
    gameClock.resume(this);
  }

  protected override onClickButton(button: DisplayObject): void {
    this.close();
    if (button === this.view.m_noBtn) this.uiOpenData?.();
  }
}
