import { CenterTips } from '#core/CenterTips';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { watchVideo } from '#shell/watchVideo';
import type { Transition } from '#toolkit';
import { GoodsType } from '../goods/GoodsType.ts';
import type { CampGiftBtn } from '../ui/DovaVev.gen.ts';

const FIRST_GIFT_DELAY_MS = 1000;
const NEXT_GIFT_DELAY_MS = 5000;

enum Gift {
  /** A gun and coins. The player gets this gift only once. */
  Starter,
  Coins,
}
const REWARDS_BY_GIFT = {
  [Gift.Starter]: { coins: 500_000, message: '一把G36C突击步枪[黑鹰],500000货币!' },
  [Gift.Coins]: { coins: 1_000_000, message: '军费补贴，1000000金币！' },
} as const;
const STARTER_GUN_ID = 1;

/**
 * A gift at the base that the player gets for a video. It appears soon after the base has opened, and again some time
 * after each video.
 */
export class CampGift extends Script<CampGiftBtn> {
  /** Whether the player has pressed the gift. If there was no video, the gift is not suggested again. */
  private wasRequested = false;

  constructor(
    private readonly swingAnimation: Transition,
    private readonly onRewardGiven: () => void,
  ) {
    super();
  }

  /** Whether the gift contains a gun, even if it hasn't appeared yet. */
  get offersGun(): boolean {
    return !this.wasRequested && !GameData.inst.hasGift(Gift.Starter);
  }

  offerLater(delayMs = FIRST_GIFT_DELAY_MS): void {
    gameClock.once(delayMs, this, this.showGiftBtn);
  }

  /** Offers the first gift again, as in a new game. */
  onSaveDeleted(): void {
    this.wasRequested = false;
    this.hideUntilNext(FIRST_GIFT_DELAY_MS);
  }

  private showGiftBtn(): void {
    const { owner } = this;
    owner.visible = true;
    owner.m_type.selectedIndex = GameData.inst.hasGift(Gift.Starter) ? Gift.Coins : Gift.Starter;
    this.swingAnimation.play({ times: -1 });
  }

  override click(): void {
    this.wasRequested = true;
    watchVideo(this, () => this.giveReward());
  }

  /** Gives the player what the button shows. The first gift also contains a gun, which the cat equips at once. */
  private giveReward(): void {
    const game = GameData.inst;
    const gift: Gift = this.owner.m_type.selectedIndex;
    const { coins, message } = REWARDS_BY_GIFT[gift];
    game.addGift(gift);
    game.CoinMao += coins;
    if (gift === Gift.Starter) game.wearEq(GoodsType.Weapon, STARTER_GUN_ID);
    CenterTips.showTips(message);
    SoundMgr.instance.playSound('Dav/getGoods');
    this.hideUntilNext(NEXT_GIFT_DELAY_MS);
    this.onRewardGiven();
  }

  private hideUntilNext(delayMs: number): void {
    this.swingAnimation.stop();
    this.owner.visible = false;
    this.offerLater(delayMs);
  }
}
