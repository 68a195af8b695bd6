import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/GameRirUzav.gen.ts';

export class RirUzavPauseWindow extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resume: (view) => view.m_closeBtn,
      goHome: (view) => view.m_homeBtn,
    });
  }
}
