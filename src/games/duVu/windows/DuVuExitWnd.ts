import { PauseWindow } from '#shell/window/PauseWindow';
import { ExitWnd } from '../ui/GameDuVu.gen.ts';

/** Leave the game, or stay: a fight waits for the answer. */
export class DuVuExitWnd extends PauseWindow<ExitWnd> {
  constructor() {
    super(ExitWnd, {
      goOn: (view) => view.m_BtnClose,
      goHome: (view) => view.m_BtnOut,
    });
  }
}
