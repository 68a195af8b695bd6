/*
 * Tells the shared pause window which buttons resume and go home. `SupermanGameWnd` closes itself
 * on the home event.
 */
import { PauseWindow } from '#shell/window/PauseWindow';
import { SupermanEvents } from './SupermanEvents.ts';
import { PauseWnd } from './ui/ZadurivUduduzuv.gen.ts';

export class SupermanPauseWnd extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resumeButton: (view) => view.m_continue,
      homeButton: (view) => view.m_backBtn,
      homeEvent: SupermanEvents.MVC_BACK_HOME,
    });
  }
}
