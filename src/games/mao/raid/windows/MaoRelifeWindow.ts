import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { watchVideo } from '#shell/watchVideo';
import { BaseWindow } from '#shell/window/BaseWindow';
import { RelifeWnd } from '../../ui/DovaVev.gen.ts';

/** The cat is down: a video brings it back, or the raid is lost. */
export class MaoRelifeWindow extends BaseWindow<RelifeWnd> {
  constructor() {
    super(RelifeWnd);
    this.isModel = true;
    this.closeDispose = true;
    this.holdsGame = true;
    this.hideEffect = false;
    this.nativeAd = NativeAdType.Other;
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_relifeBtn);
    this.addButton(this.view.m_cancelBtn);
  }

  protected override onClickButton(button: DisplayObject): void {
    if (button === this.view.m_relifeBtn) watchVideo(this, () => this.answer(true));
    else this.answer(false);
  }

  private answer(revived: boolean): void {
    EventBus.Send(EventNames.MVC_GAME_FELIFE, [revived]);
    this.close();
  }
}
