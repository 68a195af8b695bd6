/*
 * Sells two timed boosts for watching a video and counts them down once a second. The remaining
 * seconds live in the role's belongings, and the buttons are redrawn from them after each change.
 * A change of the life boost is also announced through the role, both when it begins and when it
 * runs out.
 */
import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import { gameClock, Script } from '#engine';
import { watchVideo } from '#shell/watchVideo';
import { HJMW_BOOST_TIME } from '../constants.ts';
import type { Role } from '../Role.ts';
import type { StateBtn } from '../ui/GameHjmWorld.gen.ts';
import type { Hud } from './Hud.ts';

/** Doubled attack and doubled life: half an hour each for a video, counted while the game runs. */
export class Boosts extends Script {
  constructor(
    private readonly hud: Hud,
    private readonly role: Role,
  ) {
    super();
  }

  override awake(): void {
    const { m_dbAtkBtn, m_dbHpBtn } = this.hud;
    this.offer(m_dbAtkBtn, () => {
      this.role.own.attackTime = HJMW_BOOST_TIME;
    });
    this.offer(m_dbHpBtn, () => {
      this.role.own.hpTime = HJMW_BOOST_TIME;
      this.refill();
    });
    this.show();
    gameClock.loop(1000, this, this.onTimeTick);
  }

  private offer(button: StateBtn, reward: () => void): void {
    const get = () => {
      reward();
      this.show();
    };
    button.onClick = () => {
      // Page 0 means that no time is left, so a running boost can't be extended by another video.
      if (button.m_c1.selectedIndex === 0) watchVideo(this, get);
    };
  }

  private show(): void {
    const { attackTime, hpTime } = this.role.own;
    showTime(this.hud.m_dbAtkBtn, attackTime);
    showTime(this.hud.m_dbHpBtn, hpTime);
  }

  private onTimeTick(): void {
    const { own } = this.role;
    // Read before the countdown, so that the end is noticed once: going from 1 to 0 refills, while
    // later ticks at 0 do not.
    const hadLife = own.hpTime > 0;
    own.attackTime = Math.max(0, own.attackTime - 1);
    own.hpTime = Math.max(0, own.hpTime - 1);
    this.show();
    if (hadLife && own.hpTime === 0) this.refill();
  }

  /** He is as strong as the button says, from now on. */
  private refill(): void {
    this.show();
    this.role.tell(EventNames.MVC_Hjmw_REVIVE);
  }
}

function showTime(button: StateBtn, seconds: number): void {
  button.m_c1.selectedIndex = seconds > 0 ? 1 : 0;
  button.text = seconds > 0 ? Utils.formatTime(seconds) : '';
}
