import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/GameDouLuo.gen.ts';

/** Stops the game at once, in the middle of a fight. */
export class DouLuoPauseWindow extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      pausesGame: 'atOnce',
      resumeButton: (view) => view.m_goOnBtn,
      homeButton: (view) => view.m_homeBtn,
    });
  }
}
