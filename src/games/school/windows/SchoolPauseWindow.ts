import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/GameSchool.gen.ts';

export class SchoolPauseWindow extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      goOn: (view) => view.m_closeBtn,
      goHome: (view) => view.m_homeBtn,
      holdsGame: 'atOnce',
    });
  }
}
