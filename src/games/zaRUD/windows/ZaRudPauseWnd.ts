import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/GameZaRUD.gen.ts';

/** Nobody strikes first here: the game goes on behind it. */
export class ZaRudPauseWnd extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      pausesGame: false,
      resume: (view) => view.m_goOnBtn,
      goHome: (view) => view.m_homeBtn,
    });
  }
}
