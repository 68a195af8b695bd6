import { SoundMgr } from '#core/SoundMgr';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PopUp } from '#shell/window/PopUp';
import { ResultWnd } from './ui/zuriDevo.gen.ts';
import { ZuriDevoData } from './ZuriDevoData.ts';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';

/** The page of the view for who has won the last level. */
const ALL_WON = 2;
/** The page for who has lost before the first flag. */
const LOST_EARLY = 3;

interface Outcome {
  /** 0 won, 1 lost: the first pages of the view. */
  readonly result: 0 | 1;
  /** Whether a flag is up. If not, a revive is no more than to begin again. */
  readonly hasFlag: boolean;
}

export class ZuriDevoResultWnd extends PopUp<ResultWnd, Outcome> {
  constructor() {
    super(ResultWnd, { nativeAd: NativeAdType.Result });
  }

  protected override onConstruct(): void {
    const { m_exitBtn, m_homeBtn, m_nextBtn, m_reviveBtn } = this.view;
    for (const button of [m_exitBtn, m_homeBtn])
      this.addButton(button, () => this.leave(ZuriDevoEvents.MVC_BACK_HOME));
    this.addButton(m_nextBtn, () => this.leave(ZuriDevoEvents.MVC_NEXT_LEVEL));
    this.addVideoButton(m_reviveBtn, () => this.leave(ZuriDevoEvents.MVC_REVIVE));
  }

  /** The next level is the one to play as soon as this one is won, whatever the player does then. */
  protected override onShow(): void {
    super.onShow();
    const { result = 1, hasFlag = false } = this.uiOpenData ?? {};
    const isAll = result === 0 && ZuriDevoData.inst.isLastLevel;
    const isEarly = result === 1 && !hasFlag;
    this.view.m_result.selectedIndex = isAll ? ALL_WON : isEarly ? LOST_EARLY : result;
    SoundMgr.instance.playSound(result === 0 ? 'zuriDevo/win' : 'zuriDevo/lose');
    if (result === 0) ZuriDevoData.inst.currentLevel++;
  }
}
