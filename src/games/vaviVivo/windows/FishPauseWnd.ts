import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/VaviVivo.gen.ts';

/** The pause menu. The game continues behind it. */
export class FishPauseWnd extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resumeButton: (view) => view.m_closeBtn,
      homeButton: (view) => view.m_homeBtn,
      pausesGame: false,
    });
  }
}
