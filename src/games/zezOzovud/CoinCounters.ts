import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { flyReward } from '#shell/effects/flyReward';
import { playClip } from '#shell/effects/playClip';
import { formatCoins, pictureOf } from './goods.ts';
import type { CashBar, GameGodWnd, Mineral } from './ui/ZezOzovud.gen.ts';

const COIN_COUNTER_SPACING_PX = 53;
/** Coins that are earned faster than this are counted, but have no sound and animation of their own. */
const MIN_COIN_INTERVAL_MS = 120;
/** Coins burst out of an ore at this share of its height, from the top. */
const BURST_Y_SHARE = 0.7;

/** Shows the player's coins of each type. New coins fly from the ore to their counter. */
export class CoinCounters extends Script<CashBar> {
  private wasCoinJustShown = false;

  constructor(private readonly view: GameGodWnd) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_CASH_CHANGE, this, this.onCashChange);
    this.onCashChange();
  }

  /**
   * Shows a counter as soon as the player has a coin of its type. The visible counters are in one column, without gaps.
   */
  private onCashChange(): void {
    let nextY = 0;
    for (const [coinType, label] of this.counterLabels.entries()) {
      const coinCount = GameData.inst.getCash(coinType);
      label.text = formatCoins(coinCount);
      label.visible ||= coinCount > 0;
      label.y = nextY;
      if (label.visible) nextY += COIN_COUNTER_SPACING_PX;
    }
  }

  /**
   * Plays the sound and animation of a coin, unless the ore is off the screen or another coin was shown just before.
   */
  showEarnedCoin(ore: Mineral, coinType: number): void {
    const { view } = this;
    const { x } = ore.middleIn(view);
    const isOffScreen = x < 0 || x > view.width;
    if (this.wasCoinJustShown || isOffScreen) return;
    this.wasCoinJustShown = true;
    gameClock.once(MIN_COIN_INTERVAL_MS, this, this.allowNextCoin);
    SoundMgr.instance.playSound('godWp/coin');
    playClip(view.m_game, 'ZezOzovud', 'burst', ore.x, ore.y + ore.height * BURST_Y_SHARE);
    flyReward(view, pictureOf(`coin${coinType}`), ore, this.counterLabels[coinType]!);
  }

  private allowNextCoin(): void {
    this.wasCoinJustShown = false;
  }

  private get counterLabels() {
    const { m_cash0, m_cash1, m_cash2, m_cash3, m_cash4 } = this.owner;
    return [m_cash0, m_cash1, m_cash2, m_cash3, m_cash4];
  }
}
