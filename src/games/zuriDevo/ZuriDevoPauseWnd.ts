/*
 * Hands its resume and home buttons to the shared pause window; `ZuriDevoGameWnd` closes itself on
 * the home event.
 */
import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from './ui/zuriDevo.gen.ts';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';

export class ZuriDevoPauseWnd extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resumeButton: (view) => view.m_continueBtn,
      homeButton: (view) => view.m_homeBtn,
      homeEvent: ZuriDevoEvents.MVC_BACK_HOME,
    });
  }
}
