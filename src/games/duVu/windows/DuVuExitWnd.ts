import { PauseWindow } from '#shell/window/PauseWindow';
import { ExitWnd } from '../ui/GameDuVu.gen.ts';

/** Asks whether to leave the game. Opened from the home map. */
export class DuVuExitWnd extends PauseWindow<ExitWnd> {
  constructor() {
    super(ExitWnd, {
      resumeButton: (view) => view.m_BtnClose,
      homeButton: (view) => view.m_BtnOut,
      pausesGame: false,
    });
  }
}
