/*
 * Gives coins for a watched video, with the saved gift state deciding whether a gift is still
 * available. The open data picks the gift, and without it the first one is used. A press on the
 * button checks the state, plays the video and then books the reward, after which the page is
 * chosen again from the saved state.
 */
import { CenterTips } from '#core/CenterTips';
import { GameData } from '#savedata/GameData';
import { watchVideo } from '#shell/watchVideo';
import { BenefitWnd as BenefitView } from '../../ui/DovaVev.gen.ts';
import { MaoScreen } from '../../windows.ts';

/** Coins of the first and the second gift. */
const COINS_BY_GIFT = [500_000, 1_000_000] as const;
const REWARD_MESSAGE_DELAY_MS = 1000;

/** A daily gift: coins for a video. */
export class BenefitWnd extends MaoScreen<BenefitView, { readonly gift: 0 | 1 }> {
  constructor() {
    super(BenefitView);
  }

  private get gift(): 0 | 1 {
    return this.uiOpenData?.gift ?? 0;
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    this.addButton(this.view.m_okBtn, () => this.watchVideoForReward());
  }

  protected override onShow(): void {
    super.onShow();
    const { m_c1: giftSize, m_reward } = this.view;
    giftSize.selectedIndex = this.gift;
    m_reward.text = `${COINS_BY_GIFT[this.gift]}金币`;
    this.showGiftState();
  }

  private watchVideoForReward(): void {
    const { gift } = this;
    // The gift number is read once before the video and passed on, so the check, the mark and the
    // coins all concern the same gift. `giveReward` checks again because the state may have
    // changed while the video ran.
    if (GameData.inst.canGetGift(gift)) watchVideo(this, () => this.giveReward(gift));
  }

  /** The player gets each gift only once a day. */
  private giveReward(gift: 0 | 1): void {
    const game = GameData.inst;
    const coins = COINS_BY_GIFT[gift];
    if (!game.canGetGift(gift)) return;
    game.setGiftGot(gift);
    game.CoinMao += coins;
    this.showGiftState();
    this.clock.once(REWARD_MESSAGE_DELAY_MS, this, () => CenterTips.showTips(`恭喜获得${coins}金币`));
  }

  private showGiftState(): void {
    this.view.m_c2.selectedPage = GameData.inst.canGetGift(this.gift) ? 'waits' : 'taken';
  }
}
