import { PauseWindow } from '#shell/window/PauseWindow';
import { ExitWnd } from '../ui/GameDuVu.gen.ts';

/** Asked at home: leave the game, or stay. */
export class DuVuExitWnd extends PauseWindow<ExitWnd> {
  constructor() {
    super(ExitWnd, {
      resume: (view) => view.m_BtnClose,
      goHome: (view) => view.m_BtnOut,
      pausesGame: false,
    });
  }
}
