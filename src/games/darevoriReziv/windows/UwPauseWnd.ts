import { EventNames } from '#core/EventNames';
import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/GameDarevoriReziv.gen.ts';

/** From a level the way out leads to the fort, from there out of the game. */
export class UwPauseWnd extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      goOn: (view) => view.m_goOnBtn,
      goHome: (view) => view.m_outBtn,
      homeEvent: EventNames.MVC_UIWORD_PAUSE_BACK,
      holdsGame: 'atOnce',
      nativeAd: null,
    });
  }
}
