import { CenterTips } from '#core/CenterTips';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import { watchVideo } from '#shell/watchVideo';
import type { Transition } from '#toolkit';
import type { CampGiftBtn } from '../ui/DovaVev.gen.ts';

const FIRST_AFTER_MS = 1000;
const NEXT_AFTER_MS = 5000;

enum Gift {
  /** A gun and coins, once. */
  Starter,
  Coins,
}
const COINS = { [Gift.Starter]: 500_000, [Gift.Coins]: 1_000_000 } as const;
/** The gun of the starter's gift. */
const GUN = 1;

/** The gift for a video: it is there a moment after the home, and again a while after it was taken. */
export class CampGift extends Script<CampGiftBtn> {
  /** Whether somebody has asked for it already. Where no video comes it is not to be had. */
  private wasAsked = false;

  constructor(
    private readonly swings: Transition,
    private readonly onGiven: () => void,
  ) {
    super();
  }

  /** Whether it holds a gun, now or in a moment. */
  get hasGun(): boolean {
    return !this.wasAsked && !GameData.inst.hasGift(Gift.Starter);
  }

  offer(afterMs = FIRST_AFTER_MS): void {
    gameClock.once(afterMs, this, this.showGiftBtn);
  }

  beginAnew(): void {
    this.wasAsked = false;
    this.takeAway(FIRST_AFTER_MS);
  }

  private showGiftBtn(): void {
    const { owner } = this;
    owner.visible = true;
    owner.m_type.selectedIndex = GameData.inst.hasGift(Gift.Starter) ? Gift.Coins : Gift.Starter;
    this.swings.play({ times: -1 });
  }

  override click(): void {
    this.wasAsked = true;
    watchVideo(this, () => this.give());
  }

  private give(): void {
    const data = GameData.inst;
    const gift: Gift = this.owner.m_type.selectedIndex;
    data.addGift(gift);
    data.CoinMao += COINS[gift];
    if (gift === Gift.Starter) data.wearEq(MaoGoodsType.Goods_qx, GUN);
    CenterTips.showTips(
      gift === Gift.Starter ? '一把G36C突击步枪[黑鹰],500000货币!' : '军费补贴，1000000金币！',
    );
    SoundMgr.instance.playSound('Dav/getGoods');
    this.takeAway(NEXT_AFTER_MS);
    this.onGiven();
  }

  private takeAway(untilMs: number): void {
    this.swings.stop();
    this.owner.visible = false;
    this.offer(untilMs);
  }
}
