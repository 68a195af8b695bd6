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
/** These take the villager along. */
const DASHES: ReadonlySet<number> = new Set([5, 7, 11, 12, 14, 16]);

/** A fighter of the duel, steered by the player or by the computer, and what its skills do. */
export abstract class Villager extends VillagerBody {
  protected abstract readonly camp: Camp;
  private isAtk = false;
  private isBig = false;

  /** Where a skill without an aim goes. */
  abstract get aheadAngle(): number;

  /** Whether its last blow is over. */
  get canStrike(): boolean {
    return !this.isAtk;
  }

  /** Nobody begins a dash on another one. */
  canUse(skillId: number): boolean {
    return !this.isFly || !DASHES.has(skillId);
  }

  protected useSkill(skillId: number, angle = this.aheadAngle): void {
    const action = TableMgr.inst.sys_roleVillagerSkill.getData(skillId)?.Action;
    if (!action || this.isDown) return;
    this.figure.playAction(action, false);
    if (this.carryOut(skillId, angle)) SoundMgr.instance.playSound(`duel/${action}`);
  }

  /** False when it cannot be done yet: then the movement is all there is to see. */
  private carryOut(skillId: number, angle: number): boolean {
    if (!this.canUse(skillId)) return false;
    switch (skillId) {
      case 0:
        return this.strike(angle);
      case 5:
      case 7:
      case 11:
      case 12:
      case 14:
        return this.dashWith(skillId, angle);
      case 8:
        return this.grow();
      case 15:
        return this.sendBull();
      case 16:
        return this.hunt();
      default:
        return this.throwAt(skillId, angle);
    }
  }

  private throwAt(skillId: number, angle: number): boolean {
    if (!this.canThrow(skillId)) return false;
    this.figure.lookAlong(angle);
    this.sendBullet(skillId, angle);
    return true;
  }

  /** Asked once for each throw. */
  protected canThrow(_skillId: number): boolean {
    return true;
  }

  private strike(angle: number): boolean {
    if (this.isAtk) return false;
    this.isAtk = true;
    gameClock.once(STRIKE_LOCK_MS, this, this.unlock);
    this.figure.lookAlong(angle);
    this.sendBullet(0, angle);
    return true;
  }

  private unlock(): void {
    this.isAtk = false;
  }

  private dashWith(skillId: number, angle: number): boolean {
    this.dash(Math.cos(angle) * DASH_SPEED, Math.sin(angle) * DASH_SPEED);
    this.figure.lookAlong(angle);
    if (skillId === 11) this.sendBullet(11, angle, this.X, this.Y);
    else if (skillId !== 5) this.sendBullet(skillId, angle);
    return true;
  }

  /** Another growth does not make it larger, and ends with the first. */
  private grow(): boolean {
    this.setBig(true);
    gameClock.once(GROWTH_MS, this, () => this.setBig(false));
    return true;
  }

  private setBig(isBig: boolean): void {
    this.isBig = isBig;
    this.figure.grow(isBig);
  }

  /** Has no angle: what runs is as large as its master, and to the same side. */
  private sendBull(): boolean {
    const size = this.figure.scaleX;
    this.sendBullet(15, size, this.X + BULL_PX * size, this.Y);
    return true;
  }

  /** It runs to its side; the dog goes with it, the pack follows. */
  private hunt(): boolean {
    const side = this.figure.scaleX;
    const angle = side > 0 ? 0 : Math.PI;
    this.dash(side * DASH_SPEED, this.speed.y);
    gameClock.once(PACK_AFTER_MS, this, () => this.sendBullet(17, angle));
    this.sendBullet(16, angle);
    return true;
  }

  private sendBullet(skillId: number, angle: number, x = this.X, y = this.Y - this.Height / 2): void {
    EventBus.Send(EventNames.MVC_ATK_Create_Bullet, [skillId, angle, x, y, this.camp, this.isBig]);
  }
}
