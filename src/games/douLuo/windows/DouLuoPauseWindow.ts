import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/GameDouLuo.gen.ts';

export class DouLuoPauseWindow extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      holdsGame: 'atOnce',
      goOn: (view) => view.m_goOnBtn,
      goHome: (view) => view.m_homeBtn,
    });
  }
}
