import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/VaviVivo.gen.ts';

/** Goes on fishing, or back to the ponds. The fish do not wait meanwhile. */
export class FishPauseWnd extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resume: (view) => view.m_closeBtn,
      goHome: (view) => view.m_homeBtn,
      pausesGame: false,
    });
  }
}
