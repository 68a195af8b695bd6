import { Utils } from '#core/Utils';
import { gameClock, Script } from '#engine';
import { watchVideo } from '#shell/watchVideo';
import type { AutoBtn } from '../ui/GameRirUzav.gen.ts';

const PULL_INTERVAL_MS = 100;
const AUTO_REEL_DURATION_MS = 1_800_000;
enum AutoReelState {
  Locked = 0,
  Running = 1,
  Paused = 2,
}

/** After a video, pulls the line automatically for half an hour. A press pauses the pulling, but not the time. */
export class AutoReel extends Script<AutoBtn> {
  /** Remaining time in ms. */
  private m_autoTime = 0;
  private lockedTitle = '';

  constructor(private readonly pullLine: () => void) {
    super();
  }

  override awake(): void {
    this.lockedTitle = this.owner.text;
    this.owner.onClick = () => this.onAutoButtonPress();
  }

  /** Ends the automatic pulling. The next time needs another video. */
  endAutoReel(): void {
    gameClock.clear(this, this.onAutoTick);
    this.m_autoTime = 0;
    this.owner.m_auto.selectedIndex = AutoReelState.Locked;
    this.owner.text = this.lockedTitle;
  }

  private onAutoButtonPress(): void {
    const { m_auto: state } = this.owner;
    if (state.selectedIndex === AutoReelState.Locked) watchVideo(this, () => this.startReeling());
    else if (state.selectedIndex === AutoReelState.Running) state.selectedIndex = AutoReelState.Paused;
    else state.selectedIndex = AutoReelState.Running;
  }

  private startReeling(): void {
    this.owner.m_auto.selectedIndex = AutoReelState.Running;
    this.m_autoTime = AUTO_REEL_DURATION_MS;
    gameClock.loop(PULL_INTERVAL_MS, this, this.onAutoTick);
  }

  private onAutoTick(): void {
    this.m_autoTime -= PULL_INTERVAL_MS;
    this.owner.text = Utils.formatTime(Math.floor(this.m_autoTime / 1000));
    if (this.m_autoTime <= 0) this.endAutoReel();
    else if (this.owner.m_auto.selectedIndex === AutoReelState.Running) this.pullLine();
  }
}
