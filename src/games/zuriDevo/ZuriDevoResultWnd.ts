import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { watchVideo } from '#shell/watchVideo';
import { BaseWindow } from '#shell/window/BaseWindow';
import { ResultWnd } from './ui/zuriDevo.gen.ts';
import { ZuriDevoData } from './ZuriDevoData.ts';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';

/** The page of the view for who has won the last level. */
const ALL_WON = 2;

interface Outcome {
  /** 0 won, 1 lost: the first pages of the view. */
  readonly result: 0 | 1;
}

export class ZuriDevoResultWnd extends BaseWindow<ResultWnd, Outcome> {
  constructor() {
    super(ResultWnd);
    this.isModel = true;
    this.closeDispose = true;
    this.nativeAd = NativeAdType.Result;
  }

  protected override onConstruct(): void {
    const { view } = this;
    for (const button of [view.m_exitBtn, view.m_homeBtn, view.m_nextBtn, view.m_reviveBtn])
      this.addButton(button);
  }

  /** The next level is the one to play as soon as this one is won, whatever the player does then. */
  protected override onShow(): void {
    super.onShow();
    const result = this.uiOpenData?.result ?? 1;
    const isAll = result === 0 && ZuriDevoData.inst.isLastLevel;
    this.view.m_result.selectedIndex = isAll ? ALL_WON : result;
    SoundMgr.instance.playSound(result === 0 ? 'zuriDevo/win' : 'zuriDevo/lose');
    if (result === 0) ZuriDevoData.inst.currentLevel++;
  }

  protected override onClickButton(button: DisplayObject): void {
    const { view } = this;
    if (button === view.m_reviveBtn) {
      watchVideo(this, () => this.revive());
      return;
    }
    EventBus.Send(button === view.m_nextBtn ? ZuriDevoEvents.MVC_NEXT_LEVEL : ZuriDevoEvents.MVC_BACK_HOME);
    this.close();
  }

  private revive(): void {
    this.close();
    EventBus.Send(ZuriDevoEvents.MVC_REVIVE);
  }
}
