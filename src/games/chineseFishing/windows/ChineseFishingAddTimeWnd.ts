import { EventNames } from '#core/EventNames';
import { PopUp } from '#shell/window/PopUp';
import { AddTimeWnd } from '../ui/GameChineseFishing.gen.ts';

/** Offers more time for a video, ten seconds before the end of a trip. */
export class ChineseFishingAddTimeWnd extends PopUp<AddTimeWnd> {
  constructor() {
    super(AddTimeWnd, { pausesGame: true });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    this.addVideoButton(this.view.m_videoBtn, () => this.dismiss(EventNames.MVC_ADD_GAME_TIME));
  }
}
