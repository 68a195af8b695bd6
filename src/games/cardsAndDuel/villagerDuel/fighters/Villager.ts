import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { gameClock } from '#engine';
import type { Camp } from '../../shared/camps.ts';
import { SkillId } from '../SkillId.ts';
import { DASH_SPEED, VillagerBody } from './VillagerBody.ts';

const ATTACK_DURATION_MS = 750;
const GROWTH_DURATION_MS = 10_000;
/** Distance between a villager of normal size and the position at which the bull starts. */
const BULL_DISTANCE_PX = 200;
/** Delay between the dog and the pack that follows it. */
const PACK_DELAY_MS = 400;
/** Skills that move the villager forward quickly. */
const DASH_SKILLS: ReadonlySet<number> = new Set([
  SkillId.Dash,
  SkillId.PitchforkDash,
  SkillId.Cactus,
  SkillId.FireDash,
  SkillId.ShieldDash,
  SkillId.Dog,
]);

/** A fighter in a duel, and the effects of its skills. Subclasses are controlled by the player or by the computer. */
export abstract class Villager extends VillagerBody {
  protected abstract readonly camp: Camp;
  private isAttacking = false;
  private isGrown = false;

  /** Direction of skills that are not aimed. */
  abstract get defaultAngle(): number;

  /** Whether the last attack has ended. */
  get canAttack(): boolean {
    return !this.isAttacking;
  }

  /** A villager can't start a dash during another one. */
  canUse(skillId: number): boolean {
    return !this.isDashing || !DASH_SKILLS.has(skillId);
  }

  protected useSkill(skillId: number, angle = this.defaultAngle): void {
    const action = TableMgr.inst.sys_roleVillagerSkill.getData(skillId)?.Action;
    if (!action || this.isDead) return;
    this.figure.playAction(action, false);
    if (this.performSkill(skillId, angle)) SoundMgr.instance.playSound(`duel/${action}`);
  }

  /** Returns false if the skill can't be used now. In that case, only the figure's animation plays. */
  private performSkill(skillId: number, angle: number): boolean {
    if (!this.canUse(skillId)) return false;
    switch (skillId) {
      case SkillId.WeaponAttack:
        return this.attackWithWeapon(angle);
      case SkillId.Dash:
      case SkillId.PitchforkDash:
      case SkillId.Cactus:
      case SkillId.FireDash:
      case SkillId.ShieldDash:
        return this.dashAndAttack(skillId, angle);
      case SkillId.Grow:
        return this.grow();
      case SkillId.Bull:
        return this.sendBull();
      case SkillId.Dog:
        return this.sendDog();
      default:
        return this.launchProjectile(skillId, angle);
    }
  }

  private launchProjectile(skillId: number, angle: number): boolean {
    if (!this.takeAmmunition(skillId)) return false;
    this.figure.faceAngle(angle);
    this.sendBullet(skillId, angle);
    return true;
  }

  /** Called once for each projectile. Returns false if there are none left. */
  protected takeAmmunition(_skillId: number): boolean {
    return true;
  }

  private attackWithWeapon(angle: number): boolean {
    if (this.isAttacking) return false;
    this.isAttacking = true;
    gameClock.once(ATTACK_DURATION_MS, this, this.endAttack);
    this.figure.faceAngle(angle);
    this.sendBullet(SkillId.WeaponAttack, angle);
    return true;
  }

  private endAttack(): void {
    this.isAttacking = false;
  }

  private dashAndAttack(skillId: number, angle: number): boolean {
    this.dash(Math.cos(angle) * DASH_SPEED, Math.sin(angle) * DASH_SPEED);
    this.figure.faceAngle(angle);
    if (skillId === SkillId.Cactus) this.sendBullet(SkillId.Cactus, angle, this.X, this.Y);
    else if (skillId !== SkillId.Dash) this.sendBullet(skillId, angle);
    return true;
  }

  /** If the skill is used twice, the villager doesn't grow further, and shrinks when the first use ends. */
  private grow(): boolean {
    this.setGrown(true);
    gameClock.once(GROWTH_DURATION_MS, this, () => this.setGrown(false));
    return true;
  }

  private setGrown(isGrown: boolean): void {
    this.isGrown = isGrown;
    this.figure.setGrown(isGrown);
  }

  /** Sends the villager's scale instead of an angle. The bull gets the same size and runs in the same direction. */
  private sendBull(): boolean {
    const size = this.figure.scaleX;
    this.sendBullet(SkillId.Bull, size, this.X + BULL_DISTANCE_PX * size, this.Y);
    return true;
  }

  /** Dashes together with a dog. The pack follows. */
  private sendDog(): boolean {
    const direction = this.figure.scaleX;
    const angle = direction > 0 ? 0 : Math.PI;
    this.dash(direction * DASH_SPEED, this.speed.y);
    gameClock.once(PACK_DELAY_MS, this, () => this.sendBullet(SkillId.Pack, angle));
    this.sendBullet(SkillId.Dog, angle);
    return true;
  }

  /** Creates the visible object of a skill, which also causes the damage. */
  private sendBullet(skillId: number, angle: number, x = this.X, y = this.Y - this.Height / 2): void {
    EventBus.Send(EventNames.MVC_ATK_Create_Bullet, [skillId, angle, x, y, this.camp, this.isGrown]);
  }
}
