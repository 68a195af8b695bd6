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

  constructor(private readonly role: Role) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_RivivuZivo_SHOW_HOME_TIME, this, this.onShowHomeTime);
  }

  /** The player has reached the exit or left it. The countdown starts again. */
  private onShowHomeTime(isAtExit: boolean, roleIndex?: number): void {
    if (!this.role.matches(roleIndex)) return;
    this.owner.m_home.selectedPage = isAtExit ? 'inside' : 'outside';
    this.m_homeTime = REQUIRED_TIME_AT_EXIT_S;
    this.owner.m_homeTime.text = String(REQUIRED_TIME_AT_EXIT_S);
  }

  override update(ms: number): void {
    const { m_home, m_homeTime: countdownText, m_hpBar } = this.owner;
    const isAtExit = m_home.selectedPage === 'inside';
    const isDead = m_hpBar.value <= 0;
    if (!isAtExit || isDead || this.m_homeTime <= 0) return;
    const secondsLeft = Math.max(this.m_homeTime - ms / 1000, 0);
    this.m_homeTime = secondsLeft;
    countdownText.text = String(Math.floor(secondsLeft * 100) / 100);
    if (secondsLeft === 0) EventBus.Send(EventNames.MVC_RivivuZivo_HOME, [true]);
  }
}
