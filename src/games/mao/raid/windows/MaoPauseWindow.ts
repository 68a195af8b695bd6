/*
 * Supplies the shared pause window with a raid's view, its two buttons and the event for going
 * home.
 */
import { EventNames } from '#core/EventNames';
import { PauseWindow } from '#shell/window/PauseWindow';
import { ShootPauseWnd } from '../../ui/DovaVev.gen.ts';

/** The pause window of a raid. */
export class MaoPauseWindow extends PauseWindow<ShootPauseWnd> {
  constructor() {
    super(ShootPauseWnd, {
      // Functions pick the buttons from the view, since `this` is unusable in arguments to
      // `super`.
      resumeButton: (view) => view.m_goOnBtn,
      homeButton: (view) => view.m_homeBtn,
      homeEvent: EventNames.MVC_Mao_GO_HOME,
    });
  }
}
