import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { gameClock } from '#engine';
import { RELEASED } from '#shell/controls/joystickAngle';
import { HJMW_SPRINT_DURATION_MS, HJMW_SPRINT_SPEED } from '../constants.ts';
import { HjmwEvents } from '../HjmwEvents.ts';
import type { Hud } from '../hud/Hud.ts';
import type { Role } from '../Role.ts';
import { HjmwPlayer } from '../world/HjmwPlayer.ts';
import type { World } from '../world/World.ts';

const AUTO_ATTACK_INTERVAL_MS = 200;

/** The player in the single-player world and in the trial. They can sprint. */
export class HjmwSoloPlayer extends HjmwPlayer {
  /** Direction of the joystick, also during a sprint. */
  private m_angle = RELEASED;
  private m_isSprint = false;

  constructor(
    role: Role,
    world: World,
    hud: Hud,
    /** Opens the window that is shown after the player's death. */
    private readonly showResult: () => void,
  ) {
    super(role, world, hud);
  }

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_Hjmw_MONSTER_ATTACK, this.health, this.health.takeDamage);
    EventBus.On(EventNames.MVC_Hjmw_SPRINT, this, this.onSprint);
    EventBus.On(HjmwEvents.MVC_Hjmw_VIDEO_AUTO_ATTACK, this, this.onVideoAutoAttack);
  }

  protected override onJoystickMove(angle: number): void {
    this.m_angle = angle;
    if (!this.m_isSprint) super.onJoystickMove(angle);
  }

  /** Sprints in the direction of the joystick. If it isn't used, sprints forward. */
  private onSprint(): void {
    if (this.m_isSprint) return;
    this.m_isSprint = true;
    const forwardAngle = this.facingDirection > 0 ? 0 : Math.PI;
    const sprintAngle = this.m_angle === RELEASED ? forwardAngle : this.m_angle;
    this.startMoving(sprintAngle, HJMW_SPRINT_SPEED);
    gameClock.once(HJMW_SPRINT_DURATION_MS, this, this.endSprint);
  }

  private endSprint(): void {
    this.m_isSprint = false;
    super.onJoystickMove(this.m_angle);
  }

  private onVideoAutoAttack(): void {
    gameClock.loop(AUTO_ATTACK_INTERVAL_MS, this, this.onAttackButtonClick, [true]);
  }

  protected override onDeath(): void {
    this.showResult();
  }
}
