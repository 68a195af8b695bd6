import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from './ui/GameMining.gen.ts';

/** Nothing threatens the miner: the game goes on behind it. */
export class MiningPauseWindow extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resume: (view) => view.m_goOnBtn,
      goHome: (view) => view.m_homeBtn,
      pausesGame: false,
    });
  }
}
