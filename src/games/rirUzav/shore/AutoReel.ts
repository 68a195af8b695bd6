import { Utils } from '#core/Utils';
import { gameClock, Script } from '#engine';
import { watchVideo } from '#shell/watchVideo';
import type { AutoBtn } from '../ui/GameRirUzav.gen.ts';

const TICK_MS = 100;
const LASTS_MS = 1_800_000;
enum Auto {
  Locked = 0,
  Running = 1,
  Paused = 2,
}

/** Pulls by itself for half an hour after a video, also counted down while it is told to wait. */
export class AutoReel extends Script<AutoBtn> {
  private m_autoTime = 0;
  private title = '';

  constructor(private readonly pull: () => void) {
    super();
  }

  override awake(): void {
    this.title = this.owner.text;
    this.owner.onClick = () => this.press();
  }

  /** A video is for one visit to the shore. */
  lock(): void {
    gameClock.clear(this, this.onAutoTick);
    this.m_autoTime = 0;
    this.owner.m_auto.selectedIndex = Auto.Locked;
    this.owner.text = this.title;
  }

  private press(): void {
    const { m_auto } = this.owner;
    if (m_auto.selectedIndex === Auto.Locked) watchVideo(this, () => this.begin());
    else m_auto.selectedIndex = m_auto.selectedIndex === Auto.Running ? Auto.Paused : Auto.Running;
  }

  private begin(): void {
    this.owner.m_auto.selectedIndex = Auto.Running;
    this.m_autoTime = LASTS_MS;
    gameClock.loop(TICK_MS, this, this.onAutoTick);
  }

  private onAutoTick(): void {
    this.m_autoTime -= TICK_MS;
    this.owner.text = Utils.formatTime(Math.floor(this.m_autoTime / 1000));
    if (this.m_autoTime <= 0) this.lock();
    else if (this.owner.m_auto.selectedIndex === Auto.Running) this.pull();
  }
}
