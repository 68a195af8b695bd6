import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Tips } from '#core/Tips';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { Boost } from '#shell/controls/Boost';
import { watchVideo } from '#shell/watchVideo';
import type { DoubleBtn, EventPoint } from './ui/GameZaRUD.gen.ts';
import type { BoostTag } from './ZaRudEventTag.ts';
import { ZaRudEventTag } from './ZaRudEventTag.ts';

const BOOST_SECONDS = 600;

const ACTIVE_BOOST_MESSAGES: Readonly<Record<BoostTag, string>> = {
  [ZaRudEventTag.Atk]: '攻击已翻倍',
  [ZaRudEventTag.Hp]: '生命翻倍已开启，下次回满血时生效',
};

/** A place where a video doubles attack or health for ten minutes. A button on the screen does the same. */
export class BoostShrine extends Script<EventPoint> {
  private readonly boost: Boost<BoostTag>;

  constructor(
    private readonly tag: BoostTag,
    private readonly button: DoubleBtn,
  ) {
    super();
    this.boost = button.addScript(
      new Boost(GameData.inst.zaRUDBoostTimes, tag, BOOST_SECONDS, {
        controller: button.m_state,
        onRunningChange: () => this.explainHpBoostDelay(),
        staysVisibleAtZero: true,
      }),
    );
  }

  override awake(): void {
    const { m_c1 } = this.owner;
    m_c1.onChange(this, () =>
      EventBus.Send(EventNames.MVC_ZARUD_EVENT_STATE_CHANGE, [this.tag, m_c1.selectedIndex]),
    );
    // The boost may still run from an earlier visit, but the player starts with normal health again. The message waits a
    // step, because the game screen would cover it while opening.
    gameClock.frameOnce(1, this, this.explainHpBoostDelay);
  }

  /** Without this message, players with full health would think that the boost doesn't work. */
  private explainHpBoostDelay(): void {
    if (this.boost.isRunning && this.tag === ZaRudEventTag.Hp) Tips.showTips(ACTIVE_BOOST_MESSAGES[this.tag]);
  }

  /** Shows the same remaining time as the button. At the end, "00:00" stays visible. */
  override update(): void {
    const { owner, button, boost } = this;
    if (boost.isRunning || owner.m_c1.selectedPage === 'running') owner.text = button.text;
    owner.m_c1.selectedPage = boost.isRunning ? 'running' : 'idle';
  }

  get offersVideo(): boolean {
    return this.owner.m_c1.selectedPage === 'idle';
  }

  /** Called when the player presses the hand button at this shrine. */
  offerBoost(): void {
    if (this.boost.isRunning) Tips.showTips(ACTIVE_BOOST_MESSAGES[this.tag]);
    else watchVideo(this, () => this.startBoost());
  }

  private startBoost(): void {
    this.boost.add(BOOST_SECONDS);
    this.update();
  }
}
