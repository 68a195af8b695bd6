import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import type { AnnoSkill } from '#core/rows/razorora';
import { Script } from '#engine';
import { ScreenShake } from '#shell/effects/ScreenShake';
import type { Component } from '#toolkit';
import { AnnoyingCamp, SkillKind } from '../kinds.ts';
import { Explosion, Skill } from '../ui/GameAnnoying.gen.ts';
import type { AnnoyingActor } from './AnnoyingActor.ts';
import { AnnoyingExplosion } from './AnnoyingExplosion.ts';
import { AnnoyingSkillObject } from './AnnoyingSkillObject.ts';
import type { DamageSource } from './DamageSource.ts';

/** Distance that a hit pushes a fighter back in the first step, per point of damage. */
const PUSH_PX_PER_DAMAGE = 1 / 4;
/** Strong hits stop all fighters for this time per point of damage. */
const FREEZE_MS_PER_DAMAGE = 3;
const MIN_FREEZE_DAMAGE = 12;
/** Hits with at least this damage shake the screen. The shaking gets stronger up to twice this damage. */
const MIN_SHAKE_DAMAGE = 28;

/** Manages the skill objects and explosions of a fight and damages the fighters that they touch. */
export class DamageSources extends Script<Component> {
  readonly screenShake = new ScreenShake();
  /** The scripts of all hits, shots, dashes and bombs. */
  private readonly m_skillScs: AnnoyingSkillObject[] = [];
  private readonly m_explosions: AnnoyingExplosion[] = [];
  /** Index of the latest skill object or explosion. */
  private m_skillIndex = 0;

  constructor(
    private readonly players: readonly AnnoyingActor[],
    private readonly enemies: readonly AnnoyingActor[],
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_CREATE_EXPLOSION, this, this.createExplosion);
    EventBus.On(EventNames.MVC_DEL_SKILL, this, (object) => remove(this.m_skillScs, object));
    EventBus.On(EventNames.MVC_REMOVE_EXPLOSION, this, (explosion) => remove(this.m_explosions, explosion));
  }

  /** Adds the explosion, hit, shot, dash or bomb that a skill creates. */
  addSkill(skill: AnnoSkill, x: number, y: number, camp: AnnoyingCamp, direction: 1 | -1): void {
    if (skill.Type === SkillKind.Explosions) {
      this.createExplosion(skill, x, y, camp);
      return;
    }
    const view = this.owner.addChild(Skill.createInstance().moveTo(x, y));
    const skillObject = new AnnoyingSkillObject(skill, camp, direction, ++this.m_skillIndex);
    this.m_skillScs.push(view.addScript(skillObject));
  }

  private createExplosion(skill: AnnoSkill, x: number, y: number, camp: AnnoyingCamp): void {
    const view = this.owner.addChild(Explosion.createInstance().moveTo(x, y));
    this.m_explosions.push(view.addScript(new AnnoyingExplosion(skill, camp, ++this.m_skillIndex)));
  }

  // ---- Hits. Objects and fighters can be removed meanwhile, so the loops use copies of the lists.

  checkSkill(): void {
    for (const skillObject of [...this.m_skillScs]) {
      if (skillObject.IsDestroyed) continue;
      for (const actor of this.findTouchedOpponents(skillObject)) this.applySkillTo(skillObject, actor);
    }
  }

  checkExplosion(): void {
    for (const explosion of [...this.m_explosions])
      for (const actor of this.findTouchedOpponents(explosion))
        this.hit(explosion, actor, actor.X - explosion.owner.x);
  }

  private findTouchedOpponents(source: DamageSource<Component>): readonly AnnoyingActor[] {
    const opponents = source.Camp === AnnoyingCamp.My ? this.enemies : this.players;
    return opponents.filter(({ Rect }) => source.checkCollision(Rect));
  }

  /** A skill object has touched a fighter of the other side. Bombs do nothing until they explode. */
  private applySkillTo(skillObject: AnnoyingSkillObject, actor: AnnoyingActor): void {
    const { Type } = skillObject.SkillData;
    if (Type === SkillKind.ExplosiveShot) this.explodeShot(skillObject, actor);
    else if (Type === SkillKind.StoppingDash) this.stopDash(skillObject);
    else if (Type !== SkillKind.Bomb) this.hitWithSkill(skillObject, actor);
  }

  private explodeShot(shot: AnnoyingSkillObject, actor: AnnoyingActor): void {
    this.createExplosion(shot.SkillData, actor.X, actor.Y - actor.H / 2, shot.Camp);
    shot.Destroy();
  }

  /**
   * Doesn't damage anybody yet. `AnnoyingPlayer` listens to the event: if the player is still dashing, they stop and
   * hit several times.
   */
  private stopDash(dash: AnnoyingSkillObject): void {
    dash.Destroy();
    EventBus.Send(EventNames.MVC_TJ_HK);
  }

  private hitWithSkill(skillObject: AnnoyingSkillObject, actor: AnnoyingActor): void {
    const { Type } = skillObject.SkillData;
    const isAwayFromMiddle = Type === SkillKind.Quake;
    const pushDirection = isAwayFromMiddle ? actor.X - skillObject.owner.x : skillObject.direction;
    const wasHit = this.hit(skillObject, actor, pushDirection);
    if (wasHit && Type === SkillKind.SingleShot) skillObject.Destroy();
  }

  /**
   * Damages a fighter and pushes them back: to the right if `pushDirection` is positive, to the left if it is negative.
   * Returns false if the same source has already hit this fighter.
   */
  private hit(source: DamageSource<Component>, actor: AnnoyingActor, pushDirection: number): boolean {
    const { SkillIndex, ATK: damage } = source;
    const pushPx = Math.sign(pushDirection) * damage * PUSH_PX_PER_DAMAGE;
    const wasHit = actor.beAtk(SkillIndex, damage, pushPx);
    if (wasHit) this.freezeAndShake(damage);
    return wasHit;
  }

  /** After strong hits, all fighters stop for a moment and the screen shakes. */
  private freezeAndShake(damage: number): void {
    if (damage >= MIN_FREEZE_DAMAGE)
      for (const fighter of [...this.players, ...this.enemies]) fighter.freeze(damage * FREEZE_MS_PER_DAMAGE);
    if (damage >= MIN_SHAKE_DAMAGE) this.screenShake.begin(damage / MIN_SHAKE_DAMAGE / 2);
  }
}
