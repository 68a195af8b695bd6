import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { watchVideo } from '#shell/watchVideo';
import { BaseWindow } from '#shell/window/BaseWindow';
import { AddTimeWnd } from '../ui/GameChineseFishing.gen.ts';

/** Ten seconds are left: more of them for a video? */
export class ChineseFishingAddTimeWnd extends BaseWindow<AddTimeWnd> {
  constructor() {
    super(AddTimeWnd);
    this.isModel = true;
    this.holdsGame = true;
    this.nativeAd = NativeAdType.Other;
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_closeBtn);
    this.addButton(this.view.m_videoBtn);
  }

  protected override onClickButton(button: DisplayObject): void {
    if (button === this.view.m_closeBtn) this.close();
    else watchVideo(this, () => this.addTime());
  }

  private addTime(): void {
    this.close();
    EventBus.Send(EventNames.MVC_ADD_GAME_TIME);
  }
}
