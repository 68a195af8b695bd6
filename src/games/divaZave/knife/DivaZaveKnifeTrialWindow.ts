import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { UIHelper } from '#shell/UIHelper';
import { watchVideo } from '#shell/watchVideo';
import { PopUp } from '#shell/window/PopUp';
import { DivaZaveKnifeLevels } from '../data/DivaZaveKnifeLevels.ts';
import { VideoKnifeWnd } from '../ui/GameDivaZave.gen.ts';

/** Offers a knife that takes these pieces off in one stroke, for as long as the board is open. */
export class DivaZaveKnifeTrialWindow extends PopUp<VideoKnifeWnd, { readonly level: number }> {
  constructor() {
    super(VideoKnifeWnd, { isFullWindow: true });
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
