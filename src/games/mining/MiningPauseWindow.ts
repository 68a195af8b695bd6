import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from './ui/GameMining.gen.ts';

/** The game continues behind this window, because nothing can hurt the miner. */
export class MiningPauseWindow extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resumeButton: (view) => view.m_goOnBtn,
      homeButton: (view) => view.m_homeBtn,
      pausesGame: false,
    });
  }
}
