import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { gameClock } from '#engine';
import { RELEASED } from '#shell/controls/joystickAngle';
import { Camp } from '../../shared/camps.ts';
import { Ending } from '../../shared/GameResultWnd.ts';
import { EGG_SKILL } from '../skillEntry.ts';
import { Villager } from './Villager.ts';
import { EGG_ROLE } from './VillagerBody.ts';

const EGGS = 16;
const EGG_EVERY_MS = 1000;

/** The villager whom the player steers. */
export class VillagerPlayerScript extends Villager {
  protected readonly camp = Camp.My;
  protected readonly endsWith = Ending.DuelLost;
  protected readonly hurt = 'lost';
  private eggNum = EGGS;
  private angle = RELEASED;
  /** Where it last went or aimed: strikes without an aim go there. */
  aheadAngle = 0;
  /** So long he has neither gone nor struck. */
  idleMs = 0;

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    EventBus.On(EventNames.MVC_ATK_DOWN, this, this.onAtkDown);
    EventBus.On(EventNames.MVC_GAME_FELIFE, this, this.onRelife);
    if (this.setup.role.ID === EGG_ROLE) gameClock.loop(EGG_EVERY_MS, this, this.onAddEgg);
  }

  override update(ms: number): void {
    super.update(ms);
    this.idleMs = this.isMoving ? 0 : this.idleMs + ms;
  }

  private onJoystickMove(angle: number): void {
    this.angle = angle;
    if (angle === RELEASED) this.stand();
    else {
      this.aheadAngle = angle;
      if (!this.isFly) this.walk(angle);
    }
  }

  protected override endDash(): void {
    super.endDash();
    this.walkOn();
  }

  private onRelife(): void {
    this.refill();
    this.walkOn();
  }

  /** The stick may be held still. */
  private walkOn(): void {
    if (this.angle !== RELEASED) this.walk(this.angle);
  }

  private onAtkDown(skillId: number, angle?: number): void {
    this.idleMs = 0;
    if (angle !== undefined) this.aheadAngle = angle;
    this.useSkill(skillId, angle);
  }

  protected override canThrow(skillId: number): boolean {
    if (skillId !== EGG_SKILL) return true;
    if (this.eggNum === 0) return false;
    this.eggNum--;
    this.tellEggs();
    return true;
  }

  private onAddEgg(): void {
    this.eggNum = Math.min(EGGS, this.eggNum + 1);
    this.tellEggs();
  }

  private tellEggs(): void {
    EventBus.Send(EventNames.MVC_Egg_Num, [this.eggNum]);
  }
}
