import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from './ui/GameChemistry.gen.ts';

/** Does not stop the experiments: a tube can boil dry while this window is open. */
export class ChemistryPauseWindow extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resumeButton: (view) => view.m_continueBtn,
      homeButton: (view) => view.m_homeBtn,
      pausesGame: false,
    });
  }
}
