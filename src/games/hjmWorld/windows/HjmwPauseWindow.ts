/*
 * Only supplies the view and its two buttons; the shared `PauseWindow` does the rest.
 */
import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/GameHjmWorld.gen.ts';

export class HjmwPauseWindow extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resumeButton: (view) => view.m_reBtn,
      homeButton: (view) => view.m_homeBtn,
    });
  }
}
