import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/GameSchool.gen.ts';

export class SchoolPauseWindow extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resumeButton: (view) => view.m_closeBtn,
      homeButton: (view) => view.m_homeBtn,
      pausesGame: 'atOnce',
    });
  }

  /** Warns that the progress of the current task is lost if the player goes home. */
  warnAboutLostProgress(): void {
    this.view.m_note.text = '没交任务就回家，残页和记录会丢';
  }
}
