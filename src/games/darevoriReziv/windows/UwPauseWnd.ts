import { EventNames } from '#core/EventNames';
import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/GameDarevoriReziv.gen.ts';

/** From a level the way out leads to the fort, from there out of the game. */
export class UwPauseWnd extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resume: (view) => view.m_goOnBtn,
      goHome: (view) => view.m_outBtn,
      homeEvent: EventNames.MVC_UIWORD_PAUSE_BACK,
      pausesGame: 'atOnce',
      nativeAd: null,
    });
  }

  /** In the middle of a level. */
  showLevel(): void {
    const { m_note, m_outBtn } = this.view;
    m_note.text = '回城后这一关从头守，捡到的都留着';
    m_outBtn.text = '回城';
  }
}
