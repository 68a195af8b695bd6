import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/GameHjmWorld.gen.ts';

export class HjmwPauseWindow extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resume: (view) => view.m_reBtn,
      goHome: (view) => view.m_homeBtn,
    });
  }
}
