import { SoundMgr } from '#core/SoundMgr';
import { PopUp } from '#shell/window/PopUp';
import { ResultWnd } from './ui/zuriDevo.gen.ts';
import { ZuriDevoData } from './ZuriDevoData.ts';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';

interface RoundResult {
  /** 0 is won, 1 is lost. These are also the pages of the view. */
  readonly result: 0 | 1;
  /**
   * Whether the players have reached a revive point. Otherwise, a revive would only restart the level, and no video
   * is offered.
   */
  readonly hasRevivePoint: boolean;
}

export class ZuriDevoResultWnd extends PopUp<ResultWnd, RoundResult> {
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

  /** Saves the next level as soon as this one is won, even if the player then leaves the game. */
  protected override onShow(): void {
    super.onShow();
    const { result = 1, hasRevivePoint = false } = this.uiOpenData ?? {};
    const hasWonAllLevels = result === 0 && ZuriDevoData.inst.isLastLevel;
    const { m_result, m_goesOn, m_revive } = this.view;
    m_result.selectedIndex = result;
    m_goesOn.selectedPage = hasWonAllLevels ? 'fromFirst' : 'next';
    m_revive.selectedPage = result === 1 && hasRevivePoint ? 'offered' : 'none';
    SoundMgr.instance.playSound(result === 0 ? 'zuriDevo/win' : 'zuriDevo/lose');
    if (result === 0) ZuriDevoData.inst.currentLevel++;
  }
}
