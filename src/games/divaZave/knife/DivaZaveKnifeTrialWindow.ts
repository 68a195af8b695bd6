import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { UIHelper } from '#shell/UIHelper';
import { watchVideo } from '#shell/watchVideo';
import { BaseWindow } from '#shell/window/BaseWindow';
import { DivaZaveKnifeLevels } from '../data/DivaZaveKnifeLevels.ts';
import { VideoKnifeWnd } from '../ui/GameDivaZave.gen.ts';

/** Offers a knife that takes these pieces off in one stroke, for as long as the board is open. */
export class DivaZaveKnifeTrialWindow extends BaseWindow<VideoKnifeWnd, { readonly level: number }> {
  constructor() {
    super(VideoKnifeWnd);
    this.isFullWindow = true;
    this.isModel = true;
    this.nativeAd = NativeAdType.Other;
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_btnClose);
    this.addButton(this.view.m_videoBtn);
  }

  protected override onShow(): void {
    super.onShow();
    const { img } = DivaZaveKnifeLevels[this.uiOpenData!.level]!;
    this.view.m_icon.icon = UIHelper.getItemURL(this.packageName, img);
  }

  protected override onClickButton(button: DisplayObject): void {
    if (button === this.view.m_btnClose) this.close();
    else watchVideo(this, () => this.lend());
  }

  private lend(): void {
    this.close();
    EventBus.Send(EventNames.MVC_VIDEO_KNIFE);
  }
}
