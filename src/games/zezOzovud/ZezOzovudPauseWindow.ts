import { GameData } from '#savedata/GameData';
import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from './ui/ZezOzovud.gen.ts';

/** The game continues behind this window: pets mine, ores recover, and boosts run out. */
export class ZezOzovudPauseWindow extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resumeButton: (view) => view.m_closeBtn,
      homeButton: (view) => view.m_homeBtn,
      pausesGame: false,
    });
  }

  protected override onShow(): void {
    super.onShow();
    const isBoosted = GameData.inst.GodVideoTimes.some((seconds) => seconds > 0);
    if (isBoosted) this.view.m_note.text = '回家后，翻倍时间就没有了';
  }
}
