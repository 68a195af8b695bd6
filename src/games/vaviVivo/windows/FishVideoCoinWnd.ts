/*
 * Gives a fixed number of coins for each video watched and stays open, so the player can watch
 * another.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { VideoCoinWnd } from '../ui/VaviVivo.gen.ts';

const VIDEO_REWARD_COINS = 50_000;

/** Lets players watch a video to get coins, as often as they like. */
export class FishVideoCoinWnd extends PopUp<VideoCoinWnd> {
  constructor() {
    super(VideoCoinWnd, { nativeAd: null });
  }

  protected override onConstruct(): void {
    const { m_okBtn, m_videoBtn, m_coin } = this.view;
    this.setCloseButton(m_okBtn);
    this.addVideoButton(m_videoBtn, () => this.giveReward());
    m_coin.text = String(VIDEO_REWARD_COINS);
  }

  private giveReward(): void {
    GameData.inst.fishCoin += VIDEO_REWARD_COINS;
    Tips.showTips(`获得${VIDEO_REWARD_COINS}金币`);
    // No rod is given here. The shop, purchase and methods windows listen to this event to refresh
    // coins and prices, so the coins must be added before it is sent.
    EventBus.Send(EventNames.MVC_GET_ROD);
  }
}
