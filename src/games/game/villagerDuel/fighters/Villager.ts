import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { gameClock } from '#engine';
import type { Camp } from '../../shared/camps.ts';
import { DASH_SPEED, VillagerBody } from './VillagerBody.ts';

const STRIKE_LOCK_MS = 750;
const GROWTH_MS = 10_000;
/** The bull begins so far before a villager of full size. */
const BULL_PX = 200;
/** After its dog a villager sends the pack. */
const PACK_AFTER_MS = 400;

/** A fighter of the duel, steered by the player or by the computer, and what its skills do. */
export abstract class Villager extends VillagerBody {
  protected abstract readonly camp: Camp;
  private isAtk = false;
  private isBig = false;

  /** Where a skill without an aim goes. */
  abstract get aheadAngle(): number;

  protected useSkill(skillId: number, angle = this.aheadAngle): void {
    if (this.isDown) return;
    const skill = TableMgr.inst.sys_roleVillagerSkill.getData(skillId);
    if (skill) this.figure.playAction(skill.Action, false);
    switch (skillId) {
      case 0:
        this.strike(angle);
        break;
      case 5:
      case 7:
      case 11:
      case 12:
      case 14:
        this.dashWith(skillId, angle);
        break;
      case 8:
        this.grow();
        break;
      case 15:
        this.sendBullet(15, this.figure.scaleX, this.X + BULL_PX * this.figure.scaleX, this.Y);
        break;
      case 16:
        this.hunt();
        break;
      default:
        if (!this.canThrow(skillId)) return;
        this.figure.lookAlong(angle);
        this.sendBullet(skillId, angle);
    }
  }

  /** Asked once for each throw. */
  protected canThrow(_skillId: number): boolean {
    return true;
  }

  private strike(angle: number): void {
    if (this.isAtk) return;
    this.isAtk = true;
    gameClock.once(STRIKE_LOCK_MS, this, this.unlock);
    this.figure.lookAlong(angle);
    SoundMgr.instance.playSound('duel/strike');
    this.sendBullet(0, angle);
  }

  private unlock(): void {
    this.isAtk = false;
  }

  private dashWith(skillId: number, angle: number): void {
    if (this.isFly) return;
    this.dash(Math.cos(angle) * DASH_SPEED, Math.sin(angle) * DASH_SPEED);
    this.figure.lookAlong(angle);
    if (skillId === 11) this.sendBullet(11, angle, this.X, this.Y);
    else if (skillId !== 5) this.sendBullet(skillId, angle);
  }

  /** Another growth does not make it larger, and ends with the first. */
  private grow(): void {
    this.setBig(true);
    gameClock.once(GROWTH_MS, this, () => this.setBig(false));
  }

  private setBig(isBig: boolean): void {
    this.isBig = isBig;
    this.figure.grow(isBig);
  }

  /** It runs to its side; the dog goes with it, the pack follows. */
  private hunt(): void {
    if (this.isFly) return;
    const side = this.figure.scaleX;
    const angle = side > 0 ? 0 : Math.PI;
    this.dash(side * DASH_SPEED, this.speed.y);
    this.sendBullet(16, angle);
    gameClock.once(PACK_AFTER_MS, this, () => this.sendBullet(17, angle));
  }

  private sendBullet(skillId: number, angle: number, x = this.X, y = this.Y - this.Height / 2): void {
    if (skillId) SoundMgr.instance.playSound('duel/skill');
    EventBus.Send(EventNames.MVC_ATK_Create_Bullet, [skillId, angle, x, y, this.camp, this.isBig]);
  }
}
