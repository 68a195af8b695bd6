import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { gameClock } from '#engine';
import { RELEASED } from '#shell/controls/joystickAngle';
import { Camp } from '../../shared/camps.ts';
import { FightEnding } from '../../shared/GameResultWnd.ts';
import { SkillId } from '../SkillId.ts';
import { Villager } from './Villager.ts';
import { EGG_ROLE_ID } from './VillagerBody.ts';

const MAX_EGGS = 16;
const EGG_REFILL_INTERVAL_MS = 1000;

/** The villager that the player controls. */
export class VillagerPlayerScript extends Villager {
  protected readonly camp = Camp.My;
  protected readonly endingOnDeath = FightEnding.DuelLost;
  protected readonly damageKind = 'lost';
  private eggCount = MAX_EGGS;
  private joystickAngle = RELEASED;
  /** The last direction in which the villager walked or aimed. */
  defaultAimAngle = 0;
  /** Time without moving or attacking. */
  idleMs = 0;

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    EventBus.On(EventNames.MVC_ATK_DOWN, this, this.onAtkDown);
    EventBus.On(EventNames.MVC_GAME_FELIFE, this, this.onRelife);
    if (this.setup.role.ID === EGG_ROLE_ID) gameClock.loop(EGG_REFILL_INTERVAL_MS, this, this.onAddEgg);
  }

  override update(ms: number): void {
    super.update(ms);
    this.idleMs = this.isMoving ? 0 : this.idleMs + ms;
  }

  /** The player has moved or released the joystick. */
  private onJoystickMove(angle: number): void {
    this.joystickAngle = angle;
    if (angle === RELEASED) {
      this.stopWalking();
      return;
    }
    this.defaultAimAngle = angle;
    if (!this.isDashing) this.walk(angle);
  }

  protected override endDash(): void {
    super.endDash();
    this.resumeWalking();
  }

  /** The player has watched a video to revive the villager. */
  private onRelife(): void {
    this.restoreHp();
    this.resumeWalking();
  }

  /** Continues to walk if the player is still holding the joystick. */
  private resumeWalking(): void {
    if (this.joystickAngle !== RELEASED) this.walk(this.joystickAngle);
  }

  /** The player has pressed the attack button or used a skill. */
  private onAtkDown(skillId: number, angle?: number): void {
    this.idleMs = 0;
    if (angle !== undefined) this.defaultAimAngle = angle;
    this.useSkill(skillId, angle);
  }

  protected override takeAmmunition(skillId: number): boolean {
    if (skillId !== SkillId.Egg) return true;
    if (this.eggCount === 0) return false;
    this.eggCount--;
    this.sendEggCount();
    return true;
  }

  /** The player gets another egg, up to the maximum. */
  private onAddEgg(): void {
    this.eggCount = Math.min(MAX_EGGS, this.eggCount + 1);
    this.sendEggCount();
  }

  private sendEggCount(): void {
    EventBus.Send(EventNames.MVC_Egg_Num, [this.eggCount]);
  }
}
