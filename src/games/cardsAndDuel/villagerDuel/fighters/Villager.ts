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
const BULL_START_DISTANCE_PX = 200;
/** Delay between the dog and the pack that follows it. */
const DOG_PACK_DELAY_MS = 400;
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
  abstract get defaultAimAngle(): number;

  /** Whether the last attack has ended. */
  get canAttack(): boolean {
    return !this.isAttacking;
  }

  /** A villager can't start a dash during another one. */
  canUseSkill(skillId: number): boolean {
    return !this.isDashing || !DASH_SKILLS.has(skillId);
  }

  /** If the villager isn't ready or has no ammunition, only the animation plays. */
  protected useSkill(skillId: number, angle = this.defaultAimAngle): void {
    const action = TableMgr.inst.sys_roleVillagerSkill.getData(skillId)?.Action;
    if (!action || this.isDead) return;
    this.figure.playAction(action, false);
    const isReady = skillId === SkillId.WeaponAttack ? this.canAttack : this.canUseSkill(skillId);
    if (!isReady || !this.takeAmmunition(skillId)) return;
    this.performSkill(skillId, angle);
    SoundMgr.instance.playSound(`duel/${action}`);
  }

  /** Called before each use of a skill. Returns false if the skill needs ammunition, but none is left. */
  protected takeAmmunition(_skillId: number): boolean {
    return true;
  }

  /** Most skills launch an object, such as an arrow. Some also move the villager, and one lets it grow. */
  private performSkill(skillId: number, angle: number): void {
    if (skillId === SkillId.WeaponAttack) this.attackWithWeapon(angle);
    else if (skillId === SkillId.Grow) this.grow();
    else if (skillId === SkillId.Bull) this.sendBull();
    else if (skillId === SkillId.Dog) this.dashWithDog();
    else if (DASH_SKILLS.has(skillId)) this.dashAndAttack(skillId, angle);
    else this.launchProjectile(skillId, angle);
  }

  private launchProjectile(skillId: number, angle: number): void {
    this.figure.faceAngle(angle);
    this.sendBullet(skillId, angle);
  }

  private attackWithWeapon(angle: number): void {
    this.isAttacking = true;
    gameClock.once(ATTACK_DURATION_MS, this, this.endAttack);
    this.figure.faceAngle(angle);
    this.sendBullet(SkillId.WeaponAttack, angle);
  }

  private endAttack(): void {
    this.isAttacking = false;
  }

  private dashAndAttack(skillId: number, angle: number): void {
    this.dash(Math.cos(angle) * DASH_SPEED, Math.sin(angle) * DASH_SPEED);
    this.figure.faceAngle(angle);
    // A cactus stays on the ground, at the villager's feet. The plain dash causes no damage.
    if (skillId === SkillId.Cactus) this.sendBullet(skillId, angle, this.X, this.Y);
    else if (skillId !== SkillId.Dash) this.sendBullet(skillId, angle);
  }

  /** If the skill is used twice, the villager doesn't grow further, and shrinks when the first use ends. */
  private grow(): void {
    this.setGrown(true);
    gameClock.once(GROWTH_DURATION_MS, this, () => this.setGrown(false));
  }

  private setGrown(isGrown: boolean): void {
    this.isGrown = isGrown;
    this.figure.setGrown(isGrown);
  }

  /** In place of an angle, the bull gets the villager's scale. It has the same size and runs in the same direction. */
  private sendBull(): void {
    const { scaleX } = this.figure;
    const startX = this.X + BULL_START_DISTANCE_PX * scaleX;
    this.sendBullet(SkillId.Bull, scaleX, startX, this.Y);
  }

  /** The villager dashes together with a dog, and a pack of dogs follows. */
  private dashWithDog(): void {
    const { scaleX } = this.figure;
    const angle = scaleX > 0 ? 0 : Math.PI;
    // The scale includes the size, so a giant dashes faster.
    this.dash(scaleX * DASH_SPEED, this.speed.y);
    this.sendBullet(SkillId.Dog, angle);
    gameClock.once(DOG_PACK_DELAY_MS, this, () => this.sendBullet(SkillId.DogPack, angle));
  }

  /** Creates the visible object of a skill, which also causes the damage. */
  private sendBullet(skillId: number, angle: number, x = this.X, y = this.Y - this.Height / 2): void {
    EventBus.Send(EventNames.MVC_ATK_Create_Bullet, [skillId, angle, x, y, this.camp, this.isGrown]);
  }
}
