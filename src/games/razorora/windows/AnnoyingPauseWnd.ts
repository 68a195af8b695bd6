import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/GameAnnoying.gen.ts';

export class AnnoyingPauseWnd extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      pausesGame: 'atOnce',
      resume: (view) => view.m_continueBtn,
      goHome: (view) => view.m_homeBtn,
    });
  }
}
