/*
 * Offers coins for a video: the video button's callback adds VIDEO_CASH to the player's SchoolCoin
 * and then closes the window, while the close button pays nothing.
 */
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { VIDEO_CASH } from '../constants.ts';
import { VideoCashWnd } from '../ui/GameSchool.gen.ts';

export class SchoolVideoCashWindow extends PopUp<VideoCashWnd> {
  constructor() {
    super(VideoCashWnd, { nativeAd: null });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    this.addVideoButton(this.view.m_videoBtn, () => {
      GameData.inst.SchoolCoin += VIDEO_CASH;
      this.close();
    });
  }
}
