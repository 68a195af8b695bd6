import { PauseWindow } from '#shell/window/PauseWindow';
import { ExitWnd } from '../ui/GameDuVu.gen.ts';

/** Asks whether to leave the game. Opened from the home map. */
export class DuVuExitWnd extends PauseWindow<ExitWnd> {
  constructor() {
    super(ExitWnd, {
      resume: (view) => view.m_BtnClose,
      goHome: (view) => view.m_BtnOut,
      pausesGame: false,
    });
  }
}
