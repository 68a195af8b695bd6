import { EventNames } from '#core/EventNames';
import { UIHelper } from '#shell/UIHelper';
import { PopUp } from '#shell/window/PopUp';
import { DivaZaveKnifeLevels } from '../data/DivaZaveKnifeLevels.ts';
import { VideoKnifeWnd } from '../ui/GameDivaZave.gen.ts';

/**
 * Offers a video for a knife that cuts the pieces of this fish in one stroke. The player has it until the board closes.
 */
export class DivaZaveKnifeTrialWindow extends PopUp<VideoKnifeWnd, { readonly level: number }> {
  constructor() {
    super(VideoKnifeWnd, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_btnClose);
    this.addVideoButton(this.view.m_videoBtn, () => this.dismiss(EventNames.MVC_VIDEO_KNIFE));
  }

  protected override onShow(): void {
    super.onShow();
    const { img } = DivaZaveKnifeLevels[this.uiOpenData!.level]!;
    this.view.m_icon.icon = UIHelper.getItemURL(this.packageName, img);
  }
}
