/*
 * Fits the general pause window to this game by naming its view, the buttons for going on and
 * going home, and the event for going home.
 */
import { EventNames } from '#core/EventNames';
import { PauseWindow } from '#shell/window/PauseWindow';
import { GamePauseWnd as View } from '../ui/Game.gen.ts';

export class GamePauseWnd extends PauseWindow<View> {
  constructor() {
    super(View, {
      goOn: (view) => view.m_goOnBtn,
      goHome: (view) => view.m_homeBtn,
      homeEvent: EventNames.MVC_GO_HOME,
    });
    this.showEffect = false;
  }
}
