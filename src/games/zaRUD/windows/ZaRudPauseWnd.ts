import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/GameZaRUD.gen.ts';

/** The game continues behind this window, because monsters never attack first. */
export class ZaRudPauseWnd extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      pausesGame: false,
      resumeButton: (view) => view.m_goOnBtn,
      homeButton: (view) => view.m_homeBtn,
    });
  }
}
