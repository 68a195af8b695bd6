import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/GameZaRUD.gen.ts';

/** The game continues behind this window, because monsters never attack first. */
export class ZaRudPauseWnd extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      pausesGame: false,
      resume: (view) => view.m_goOnBtn,
      goHome: (view) => view.m_homeBtn,
    });
  }
}
