import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/GameChineseFishing.gen.ts';

/** A player who goes home from here loses the catch. */
export class ChineseFishingPauseWnd extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resumeButton: (view) => view.m_continueBtn,
      homeButton: (view) => view.m_homeBtn,
    });
  }
}
