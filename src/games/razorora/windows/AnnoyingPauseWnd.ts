/*
 * Sets up the shared pause window with this game's view and names its resume and home buttons.
 */
import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/GameAnnoying.gen.ts';

export class AnnoyingPauseWnd extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      pausesGame: 'atOnce',
      resumeButton: (view) => view.m_continueBtn,
      homeButton: (view) => view.m_homeBtn,
    });
  }
}
