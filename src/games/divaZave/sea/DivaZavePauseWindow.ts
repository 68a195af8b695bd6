import { SoundMgr } from '#core/SoundMgr';
import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/GameDivaZave.gen.ts';

/** The pause menu. The sea is not paused: the hook continues to sink. */
export class DivaZavePauseWindow extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resumeButton: (view) => view.m_closeBtn,
      homeButton: (view) => view.m_homeBtn,
      pausesGame: false,
    });
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playSound('DivaZave/openWnd');
  }
}
