import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { flyReward } from '#shell/effects/flyReward';
import { playClip } from '#shell/effects/playClip';
import { coinText, pictureOf } from './goods.ts';
import type { CashBar, GameGodWnd, Mineral } from './ui/ZezOzovud.gen.ts';

/** Pixels from one counter to the next. */
const LABEL_STEP = 53;
/** From one coin that is seen and heard to the next. */
const COIN_MS = 120;

/** How many coins of each type there are. New ones come flying from their ore. */
export class CoinCounters extends Script<CashBar> {
  private isCoinHeard = false;

  constructor(private readonly view: GameGodWnd) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_CASH_CHANGE, this, this.onCashChange);
    this.onCashChange();
  }

  /** Each type is told from its first coin on, one below the other. */
  private onCashChange(): void {
    let y = 0;
    for (const [type, label] of this.labels.entries()) {
      const cash = GameData.inst.getCash(type);
      label.text = coinText(cash);
      label.visible ||= cash > 0;
      label.y = y;
      if (label.visible) y += LABEL_STEP;
    }
  }

  /** What breaks out of sight is only counted, and so is most of what many pets break at once. */
  fly(from: Mineral, type: number): void {
    const { view } = this;
    const { x } = from.middleIn(view);
    if (this.isCoinHeard || x < 0 || x > view.width) return;
    this.isCoinHeard = true;
    gameClock.once(COIN_MS, this, this.onCoinHeard);
    SoundMgr.instance.playSound('godWp/coin');
    playClip(view.m_game, 'ZezOzovud', 'burst', from.x, from.y + from.height * 0.7);
    flyReward(view, pictureOf(`coin${type}`), from, this.labels[type]!);
  }

  private onCoinHeard(): void {
    this.isCoinHeard = false;
  }

  private get labels() {
    const { m_cash0, m_cash1, m_cash2, m_cash3, m_cash4 } = this.owner;
    return [m_cash0, m_cash1, m_cash2, m_cash3, m_cash4];
  }
}
