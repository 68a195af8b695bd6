import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { watchVideo } from '#shell/watchVideo';
import type { Controller } from '#toolkit';
import { PaidTime } from './PaidTime.ts';
import type { DoubleBtn, EventPoint } from './ui/GameZaRUD.gen.ts';
import type { DoubledTag } from './ZaRudEventTag.ts';
import { ZaRudEventTag } from './ZaRudEventTag.ts';

const IS_DOUBLED: Readonly<Record<DoubledTag, string>> = {
  [ZaRudEventTag.Atk]: '攻击已翻倍',
  [ZaRudEventTag.Hp]: '生命已翻倍',
};

/** A place of the map where a video doubles something for ten minutes. A button does the same from anywhere. */
export class Shrine extends Script<EventPoint> {
  private readonly time: PaidTime;

  constructor(
    private readonly tag: DoubledTag,
    private readonly button: DoubleBtn,
  ) {
    super();
    this.time = new PaidTime(tag);
  }

  override awake(): void {
    const { m_c1 } = this.owner;
    m_c1.onChange(this, () =>
      EventBus.Send(EventNames.MVC_ZARUD_EVENT_STATE_CHANGE, [this.tag, m_c1.selectedIndex]),
    );
    this.button.onClick = () => {
      if (!this.time.runs) this.double(this.button.m_state);
    };
  }

  /** The last time told stays when it is over. */
  override update(ms: number): void {
    const { time, owner, button } = this;
    time.pass(ms);
    owner.m_c1.selectedIndex = time.runs ? 1 : 0;
    button.m_state.selectedIndex = time.runs ? 1 : 0;
    if (!time.runs) return;
    owner.text = Utils.formatTime(time.seconds);
    button.text = owner.text;
  }

  /** By whoever stands there. */
  use(): void {
    if (this.time.runs) Tips.showTips(IS_DOUBLED[this.tag]);
    else this.double(this.owner.m_c1);
  }

  /** What has been pressed shows it at once. */
  private double(pressed: Controller): void {
    watchVideo(this, () => {
      this.time.begin();
      pressed.selectedIndex = 1;
    });
  }
}
