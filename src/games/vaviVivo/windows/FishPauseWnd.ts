import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/VaviVivo.gen.ts';

/** The pause menu. The game continues behind it. */
export class FishPauseWnd extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resume: (view) => view.m_closeBtn,
      goHome: (view) => view.m_homeBtn,
      pausesGame: false,
    });
  }
}
