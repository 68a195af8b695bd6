import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { gameClock } from '#engine';
import { RELEASED } from '#shell/controls/joystickAngle';
import { HJMW_SPRINT_MS, HJMW_SPRINT_SPEED } from '../constants.ts';
import { HjmwEvents } from '../HjmwEvents.ts';
import type { Hud } from '../hud/Hud.ts';
import type { Role } from '../Role.ts';
import type { World } from '../world/World.ts';
import { HjmwPlayer } from '../world/HjmwPlayer.ts';

const AUTO_STRIKE_MS = 200;

/** Who plays alone: he can sprint. */
export class HjmwSoloPlayer extends HjmwPlayer {
  private m_angle = RELEASED;
  private m_isSprint = false;

  constructor(
    role: Role,
    world: World,
    hud: Hud,
    /** What becomes of him when his life is used up. */
    private readonly die: () => void,
  ) {
    super(role, world, hud);
  }

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_Hjmw_MONSTER_ATTACK, this.life, this.life.suffer);
    EventBus.On(EventNames.MVC_Hjmw_SPRINT, this, this.onSprint);
    EventBus.On(HjmwEvents.MVC_Hjmw_VIDEO_AUTO_ATTACK, this, this.onVideoAutoAttack);
  }

  protected override onJoystickMove(angle: number): void {
    this.m_angle = angle;
    if (!this.m_isSprint) super.onJoystickMove(angle);
  }

  /** Where the stick leads, or else where he looks. */
  private onSprint(): void {
    if (this.m_isSprint) return;
    this.m_isSprint = true;
    const ahead = this.side > 0 ? 0 : Math.PI;
    this.go(this.m_angle === RELEASED ? ahead : this.m_angle, HJMW_SPRINT_SPEED);
    gameClock.once(HJMW_SPRINT_MS, this, this.endSprint);
  }

  private endSprint(): void {
    this.m_isSprint = false;
    super.onJoystickMove(this.m_angle);
  }

  private onVideoAutoAttack(): void {
    gameClock.loop(AUTO_STRIKE_MS, this, this.onAttackButtonClick, [true]);
  }

  protected override onDeath(): void {
    this.die();
  }
}
