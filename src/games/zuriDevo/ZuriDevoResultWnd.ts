import { SoundMgr } from '#core/SoundMgr';
import { PopUp } from '#shell/window/PopUp';
import { ResultWnd } from './ui/zuriDevo.gen.ts';
import { ZuriDevoData } from './ZuriDevoData.ts';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';

/** How a level has ended. The numbers are pages of the window. */
export enum LevelOutcome {
  Won = 0,
  Lost = 1,
}

interface LevelResult {
  readonly result: LevelOutcome;
  /**
   * Whether the players have reached a revive point. Otherwise, a revive would only restart the level, and no video
   * is offered.
   */
  readonly hasRevivePoint: boolean;
}

export class ZuriDevoResultWnd extends PopUp<ResultWnd, LevelResult> {
  constructor() {
    super(ResultWnd, { endsRound: true });
  }

  protected override onConstruct(): void {
    const { m_exitBtn, m_homeBtn, m_nextBtn, m_reviveBtn } = this.view;
    for (const button of [m_exitBtn, m_homeBtn])
      this.addButton(button, () => this.dismiss(ZuriDevoEvents.MVC_BACK_HOME));
    this.addButton(m_nextBtn, () => this.dismiss(ZuriDevoEvents.MVC_NEXT_LEVEL));
    this.addVideoButton(m_reviveBtn, () => this.dismiss(ZuriDevoEvents.MVC_REVIVE));
  }

  /** Shows how the level has ended. After a victory, this also saves the next level as the current one. */
  protected override onShow(): void {
    super.onShow();
    const { result = LevelOutcome.Lost, hasRevivePoint = false } = this.uiOpenData ?? {};
    const hasWon = result === LevelOutcome.Won;
    const hasWonAllLevels = hasWon && ZuriDevoData.inst.isLastLevel;
    const { m_result, m_goesOn, m_revive } = this.view;
    m_result.selectedIndex = result;
    m_goesOn.selectedPage = hasWonAllLevels ? 'fromFirst' : 'next';
    m_revive.selectedPage = !hasWon && hasRevivePoint ? 'offered' : 'none';
    SoundMgr.instance.playSound(hasWon ? 'zuriDevo/win' : 'zuriDevo/lose');
    // Not earlier, because `isLastLevel` needs the old level, and not later, because the player may leave the game now.
    if (hasWon) ZuriDevoData.inst.currentLevel++;
  }
}
