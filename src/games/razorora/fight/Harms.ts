import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoSkill } from '#core/rows/razorora';
import { Script } from '#engine';
import { remove } from '#savedata/lists';
import { Tremor } from '#shell/effects/Tremor';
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
  readonly tremor = new Tremor();
  private readonly objects: AnnoyingSkillObject[] = [];
  private readonly explosions: AnnoyingExplosion[] = [];
  /** The number of the latest one. */
  private latest = 0;

  constructor(
    private readonly players: readonly AnnoyingActor[],
    private readonly enemies: readonly AnnoyingActor[],
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_CREATE_EXPLOSION, this, this.explode);
    EventBus.On(EventNames.MVC_DEL_SKILL, this, (object) => remove(this.objects, object));
    EventBus.On(EventNames.MVC_REMOVE_EXPLOSION, this, (explosion) => remove(this.explosions, explosion));
  }

  create(skill: AnnoSkill, x: number, y: number, camp: AnnoyingCamp, direction: 1 | -1): void {
    if (skill.Type === AnnoyingSkillType.Explosions) {
      this.explode(skill, x, y, camp);
      return;
    }
    const view = this.owner.addChild(Skill.createInstance().moveTo(x, y));
    this.objects.push(view.addScript(new AnnoyingSkillObject(skill, camp, direction, ++this.latest)));
  }

  private explode(skill: AnnoSkill, x: number, y: number, camp: AnnoyingCamp): void {
    const view = this.owner.addChild(Explosion.createInstance().moveTo(x, y));
    this.explosions.push(view.addScript(new AnnoyingExplosion(skill, camp, ++this.latest)));
  }

  /** Whoever falls, and whatever is used up, leaves its list meanwhile. */
  strike(): void {
    for (const object of [...this.objects])
      if (!object.IsDestroyed) for (const actor of this.touchedBy(object)) this.touch(object, actor);
    for (const explosion of [...this.explosions])
      for (const actor of this.touchedBy(explosion)) this.hit(explosion, actor, actor.X - explosion.owner.x);
  }

  private touchedBy(harm: Harm<Component>): readonly AnnoyingActor[] {
    const foes = harm.Camp === AnnoyingCamp.My ? this.enemies : this.players;
    return foes.filter(({ Rect }) => harm.checkCollision(Rect));
  }

  private touch(object: AnnoyingSkillObject, actor: AnnoyingActor): void {
    const { SkillData, Camp, direction } = object;
    switch (SkillData.Type) {
      case AnnoyingSkillType.BurstingShot:
        this.explode(SkillData, actor.X, actor.Y - actor.H / 2, Camp);
        object.Destroy();
        break;
      case AnnoyingSkillType.Shot:
        if (this.hit(object, actor, direction)) object.Destroy();
        break;
      case AnnoyingSkillType.Bomb:
        // Only its explosion hurts.
        break;
      case AnnoyingSkillType.Flurry:
        object.Destroy();
        EventBus.Send(EventNames.MVC_TJ_HK);
        break;
      case AnnoyingSkillType.Blast:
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
