/*
 * Tells the shared pause window which buttons of this view resume and lead home.
 */
import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/GameRirUzav.gen.ts';

export class RirUzavPauseWindow extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resumeButton: (view) => view.m_closeBtn,
      homeButton: (view) => view.m_homeBtn,
    });
  }
}
