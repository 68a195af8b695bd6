import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from './ui/GameChemistry.gen.ts';

/** The lab goes on behind it: a tube may boil over a lamp meanwhile. */
export class ChemistryPauseWindow extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resume: (view) => view.m_continueBtn,
      goHome: (view) => view.m_homeBtn,
      pausesGame: false,
    });
  }
}
