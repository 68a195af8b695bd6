/*
 * Pays out a fixed number of coins through the callback of the video button, then closes the
 * window.
 */
import { PopUp } from '#shell/window/PopUp';
import { EatingCoinWnd as EatingCoinView } from '../ui/ZovaraZuz.gen.ts';
import { ZovaraZuzData } from './ZovaraZuzData.ts';

const VIDEO_REWARD_COINS = 1000;

/** Lets the player watch a video to get coins. `level` is the page to show. */
export class EatingCoinWnd extends PopUp<EatingCoinView, { readonly level: number }> {
  constructor() {
    super(EatingCoinView, { pausesGame: true });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    this.addVideoButton(this.view.m_videoBtn, () => this.giveReward());
  }

  protected override onShow(): void {
    super.onShow();
    // Without open data, page 0 is shown.
    this.view.m_c1.selectedIndex = this.uiOpenData?.level ?? 0;
  }

  private giveReward(): void {
    // Adds to the current balance, so a player with 250 coins ends up with 1250.
    ZovaraZuzData.inst.coin += VIDEO_REWARD_COINS;
    this.close();
  }
}
