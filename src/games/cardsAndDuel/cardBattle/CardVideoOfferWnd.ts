import { EventNames } from '#core/EventNames';
import { PopUp } from '#shell/window/PopUp';
import { CardVideoOfferWnd as View } from '../ui/Game.gen.ts';

/** Offers a rare card for a video if the player has too few coins. */
export class CardVideoOfferWnd extends PopUp<View> {
  constructor() {
    super(View, { nativeAd: null });
  }

  protected override onConstruct(): void {
    this.addVideoButton(this.view.m_buyBtn, () => this.dismiss(EventNames.MVC_VIDEO_CARD));
    this.setCloseButton(this.view.m_closeBtn);
  }
}
