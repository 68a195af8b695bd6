import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Script } from '#engine';
import type { Role } from '../Role.ts';
import type { Hud } from './Hud.ts';

/** Number of seconds that a player must stay at the exit. */
const REQUIRED_TIME_AT_EXIT_S = 10;

/** Ends the run successfully when a player has stayed at the exit long enough. The goods in the bag are kept. */
export class ExitCountdown extends Script<Hud> {
  /** Remaining seconds. */
  private m_homeTime = REQUIRED_TIME_AT_EXIT_S;
  private isAtExit = false;

  constructor(private readonly role: Role) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_RivivuZivo_SHOW_HOME_TIME, this, this.onShowHomeTime);
  }

  /** The player has reached the exit or left it. The countdown starts again. */
  private onShowHomeTime(isAtExit: boolean, roleIndex?: number): void {
    if (!this.role.matches(roleIndex)) return;
    this.isAtExit = isAtExit;
    this.owner.m_home.selectedPage = isAtExit ? 'inside' : 'outside';
    this.m_homeTime = REQUIRED_TIME_AT_EXIT_S;
    this.owner.m_homeTime.text = String(REQUIRED_TIME_AT_EXIT_S);
  }

  /** Counts down while the player is alive and at the exit. */
  override update(ms: number): void {
    const isAlive = this.owner.m_hpBar.value > 0;
    const isWaiting = this.isAtExit && isAlive && this.m_homeTime > 0;
    if (!isWaiting) return;
    this.m_homeTime = Math.max(this.m_homeTime - ms / 1000, 0);
    // Shown with two decimals.
    this.owner.m_homeTime.text = String(Math.floor(this.m_homeTime * 100) / 100);
    if (this.m_homeTime === 0) EventBus.Send(EventNames.MVC_RivivuZivo_HOME, [true]);
  }
}
