import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseDialog } from './ui/Gallery.gen.ts';

export const LEAVE_GALLERY = 'LEAVE_GALLERY';

/** The game is paused behind this window, but the window itself is animated. */
export class PauseWnd extends PauseWindow<PauseDialog> {
  constructor() {
    super(PauseDialog, {
      resumeButton: (view) => view.m_yesBtn,
      homeButton: (view) => view.m_noBtn,
      homeEvent: LEAVE_GALLERY,
    });
  }

  protected override onConstruct(): void {
    super.onConstruct();
    this.view.m_message.text = '休息一下，随时回来';
    this.view.m_noBtn.text = '离开';
    this.view.m_yesBtn.text = '继续';
  }
}
