import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Script } from '#engine';
import type { Role } from '../Role.ts';
import type { Hud } from './Hud.ts';

/** Number of seconds that a player must stay at the exit. */
const EXIT_TIME_S = 10;

/** Ends the run successfully when a player has stayed at the exit long enough. The goods in the bag are kept. */
export class ExitCountdown extends Script<Hud> {
  /** Remaining seconds. */
  private m_homeTime = EXIT_TIME_S;

  constructor(private readonly role: Role) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_RivivuZivo_SHOW_HOME_TIME, this, this.onShowHomeTime);
  }

  /** The player has reached the exit or left it. The countdown starts again. */
  private onShowHomeTime(isAtExit: boolean, role?: number): void {
    if (!this.role.matches(role)) return;
    this.owner.m_home.selectedPage = isAtExit ? 'inside' : 'outside';
    this.m_homeTime = EXIT_TIME_S;
    this.owner.m_homeTime.text = String(EXIT_TIME_S);
  }

  override update(ms: number): void {
    const { m_home, m_homeTime, m_hpBar } = this.owner;
    // The countdown stops while the player has no hit points.
    if (m_home.selectedPage !== 'inside' || this.m_homeTime <= 0 || m_hpBar.value <= 0) return;
    this.m_homeTime = Math.max(this.m_homeTime - ms / 1000, 0);
    m_homeTime.text = String(Math.floor(this.m_homeTime * 100) / 100);
    if (this.m_homeTime === 0) EventBus.Send(EventNames.MVC_RivivuZivo_HOME, [true]);
  }
}
