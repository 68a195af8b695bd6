/*
 * Shows the weight and coins of a catch and offers a video that multiplies the reward. Closing the
 * window, with or without the video, leads to the event that reports the end of the result.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { fishPictureUrl } from '../pictures.ts';
import type { FishCatch } from '../pond/Fishing.ts';
import { FishCatchResultWnd as View } from '../ui/VaviVivo.gen.ts';
import { addPullKeyAfterDelay } from './addPullKeyAfterDelay.ts';

/** The video multiplies the coins by 50. The player already has the coins for the catch itself. */
const VIDEO_BONUS_FACTOR = 49;

export class FishCatchResultWnd extends PopUp<View, FishCatch> {
  constructor() {
    super(View);
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_okBtn);
    addPullKeyAfterDelay(this.view.m_okBtn);
    this.addVideoButton(this.view.m_videoBtn, () => this.addVideoBonus());
  }

  protected override onShow(): void {
    super.onShow();
    if (!this.uiOpenData) return;
    const { weight, coins, fish } = this.uiOpenData;
    const { m_name, m_Weight, m_coin, m_icon } = this.view;
    m_name.text = fish.Name;
    m_Weight.text = `${weight}斤`;
    m_coin.text = `+${coins}`;
    m_icon.icon = fishPictureUrl(fish);
  }

  protected override onHide(): void {
    super.onHide();
    // Sent on hiding and not from a button handler, so it doesn't depend on how the window was
    // closed.
    EventBus.Send(EventNames.MVC_Close_Result);
  }

  private addVideoBonus(): void {
    // For a catch worth 200 coins, this adds 200 * 49 = 9800, which makes 10000 with the 200
    // already paid. Without open data it adds 0.
    GameData.inst.fishCoin += (this.uiOpenData?.coins ?? 0) * VIDEO_BONUS_FACTOR;
    this.close();
  }
}
