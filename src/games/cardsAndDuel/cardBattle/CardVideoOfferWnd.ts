import { EventNames } from '#core/EventNames';
import { PopUp } from '#shell/window/PopUp';
import { CardVideoOfferWnd as View } from '../ui/Game.gen.ts';

/** For whoever cannot pay: a rare card for a video. */
export class CardVideoOfferWnd extends PopUp<View> {
  constructor() {
    super(View, { nativeAd: null });
  }

  protected override onConstruct(): void {
    this.addVideoButton(this.view.m_buyBtn, () => this.dismiss(EventNames.MVC_VIDEO_CARD));
    this.setCloseButton(this.view.m_closeBtn);
  }
}
