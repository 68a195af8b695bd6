import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { watchVideo } from '#shell/watchVideo';
import { HJMW_BOOST_TIME } from '../constants.ts';
import type { StateBtn } from '../ui/GameHjmWorld.gen.ts';

/**
 * A button that doubles something for a video. Half an hour is counted down on it while the game runs; its page says
 * whether the boost lasts. `time` keeps the seconds under the name of the boost.
 */
export class Boost<Name extends string> extends Script<StateBtn> {
  private untilTick = 1000;

  constructor(
    private readonly time: { [name in Name]: number },
    private readonly name: Name,
    /** Runs when it begins and when it ends. */
    private readonly onTurn: () => void = () => {},
  ) {
    super();
  }

  override awake(): void {
    this.owner.onClick = () => {
      if (this.time[this.name] <= 0) watchVideo(this, () => this.count(HJMW_BOOST_TIME));
    };
    this.show();
  }

  override update(ms: number): void {
    this.untilTick -= ms;
    if (this.untilTick > 0) return;
    this.untilTick += 1000;
    const left = this.time[this.name];
    if (left > 0) this.count(left - 1);
  }

  private count(seconds: number): void {
    this.time[this.name] = seconds;
    if (this.show()) this.onTurn();
  }

  /** Tells whether the page has turned. */
  private show(): boolean {
    const seconds = this.time[this.name];
    const { m_c1 } = this.owner;
    const before = m_c1.selectedIndex;
    m_c1.selectedIndex = seconds > 0 ? 1 : 0;
    this.owner.text = seconds > 0 ? Utils.formatTime(seconds) : '';
    return m_c1.selectedIndex !== before;
  }
}
