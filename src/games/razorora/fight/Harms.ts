import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import type { AnnoSkill } from '#core/rows/razorora';
import { Script } from '#engine';
import { ScreenShake } from '#shell/effects/ScreenShake';
import type { Component } from '#toolkit';
import { AnnoyingCamp, AnnoyingSkillType } from '../kinds.ts';
import { Explosion, Skill } from '../ui/GameAnnoying.gen.ts';
import type { AnnoyingActor } from './AnnoyingActor.ts';
import { AnnoyingExplosion } from './AnnoyingExplosion.ts';
import { AnnoyingSkillObject } from './AnnoyingSkillObject.ts';
import type { Harm } from './Harm.ts';

/** Pixels of the first step back for each point of damage. */
const PUSH = 1 / 4;
/** Milliseconds for which everybody stops, for each point; what hurts less stops nobody. */
const STOP_MS = 3;
const LEAST_STOP = 12;
/** What hurts so much shakes the ring; what hurts twice as much does so as hard as anything can. */
const SHAKES = 28;

/** What skills have let loose in the ring, and what it does to those whom it touches. */
export class Harms extends Script<Component> {
  readonly tremor = new ScreenShake();
  private readonly m_skillScs: AnnoyingSkillObject[] = [];
  private readonly m_explosions: AnnoyingExplosion[] = [];
  /** The number of the latest one. */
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

  create(skill: AnnoSkill, x: number, y: number, camp: AnnoyingCamp, direction: 1 | -1): void {
    if (skill.Type === AnnoyingSkillType.SkillType6) {
      this.createExplosion(skill, x, y, camp);
      return;
    }
    const view = this.owner.addChild(Skill.createInstance().moveTo(x, y));
    this.m_skillScs.push(
      view.addScript(new AnnoyingSkillObject(skill, camp, direction, ++this.m_skillIndex)),
    );
  }

  private createExplosion(skill: AnnoSkill, x: number, y: number, camp: AnnoyingCamp): void {
    const view = this.owner.addChild(Explosion.createInstance().moveTo(x, y));
    this.m_explosions.push(view.addScript(new AnnoyingExplosion(skill, camp, ++this.m_skillIndex)));
  }

  // ---- Whoever falls, and whatever is used up, leaves its list while that is walked

  checkSkill(): void {
    for (const object of [...this.m_skillScs])
      if (!object.IsDestroyed) for (const actor of this.touchedBy(object)) this.touch(object, actor);
  }

  checkExplosion(): void {
    for (const explosion of [...this.m_explosions])
      for (const actor of this.touchedBy(explosion)) this.hit(explosion, actor, actor.X - explosion.owner.x);
  }

  private touchedBy(harm: Harm<Component>): readonly AnnoyingActor[] {
    const foes = harm.Camp === AnnoyingCamp.My ? this.enemies : this.players;
    return foes.filter(({ Rect }) => harm.checkCollision(Rect));
  }

  private touch(object: AnnoyingSkillObject, actor: AnnoyingActor): void {
    const { SkillData, Camp, direction } = object;
    switch (SkillData.Type) {
      case AnnoyingSkillType.SkillType1:
        this.createExplosion(SkillData, actor.X, actor.Y - actor.H / 2, Camp);
        object.Destroy();
        break;
      case AnnoyingSkillType.SkillType2:
        if (this.hit(object, actor, direction)) object.Destroy();
        break;
      case AnnoyingSkillType.SkillType7:
        // Only its explosion hurts.
        break;
      case AnnoyingSkillType.SkillType8:
        object.Destroy();
        EventBus.Send(EventNames.MVC_TJ_HK);
        break;
      case AnnoyingSkillType.SkillType5:
        this.hit(object, actor, actor.X - object.owner.x);
        break;
      default:
        this.hit(object, actor, direction);
    }
  }

  private hit({ SkillIndex, ATK }: Harm<Component>, actor: AnnoyingActor, side: number): boolean {
    if (!actor.beAtk(SkillIndex, ATK, Math.sign(side) * ATK * PUSH)) return false;
    if (ATK >= LEAST_STOP) for (const each of [...this.players, ...this.enemies]) each.freeze(ATK * STOP_MS);
    if (ATK >= SHAKES) this.tremor.begin(ATK / SHAKES / 2);
    return true;
  }
}
