import { EventNames } from '#core/EventNames';
import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/GameDarevoriReziv.gen.ts';

/** Pauses the game. The player can leave a level for the fort, or the fort for the launcher. */
export class UwPauseWnd extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resumeButton: (view) => view.m_goOnBtn,
      homeButton: (view) => view.m_outBtn,
      homeEvent: EventNames.MVC_UIWORD_PAUSE_BACK,
      pausesGame: 'atOnce',
      nativeAd: null,
    });
  }

  /** Changes the texts for a pause in a level. */
  showLevelTexts(): void {
    const { m_note, m_outBtn } = this.view;
    m_note.text = '回城后这一关从头守，捡到的都留着';
    m_outBtn.text = '回城';
  }
}
