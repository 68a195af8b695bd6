import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RoleVillagerSkill } from '#core/rows/cardBattle';
import { Utils } from '#core/Utils';
import { gameClock, Script, stage, Tween } from '#engine';
import { Figure } from '#shell/Figure';
import type { Component } from '#toolkit';
import { vSkill1, vSkill10 } from '../ui/Game.gen.ts';
import type { Villager } from './fighters/Villager.ts';

/** A big villager strikes harder. */
const BIG_ATK = 1.5;
const GHOST_HITS_EVERY_MS = 200;
const PACK_BITES_EVERY_MS = 500;
/** So long the dog bites; afterwards it only stands there. */
const DOG_BITES_MS = 500;
/** What stays until its time is over. */
const LIFE_MS: Readonly<Record<number, number>> = { 11: 10_000, 15: 1500, 16: 2500, 17: 2000 };

/** Goes on until it hits or has flown its range. */
const FLYING: ReadonlySet<number> = new Set([1, 2, 6, 7, 12, 13, 14]);
/** These look where they fly. */
const TURNED: ReadonlySet<number> = new Set([1, 2, 7, 10, 12, 14]);

/** The bull runs through the place where it hits, then it stands there and rams. */
const BULL_RUNS_MS = 480;
/** So much is seen of what hits no more. */
const SPENT_ALPHA = 0.45;

/** One strike of the duel, on its way to the one villager whom it can hit. Its kind is the skill's number. */
export class VillagerSkillScript extends Script<Component> {
  private readonly speed = { x: 0, y: 0 };
  private distance = 0;
  private hitCd = 0;
  private isOver = false;
  private atk: number;

  constructor(
    private readonly skill: RoleVillagerSkill,
    /** In radians; of the bull, how large and to which side it is. */
    private readonly angle: number,
    private readonly target: Villager,
    isBig: boolean,
  ) {
    super();
    this.atk = isBig ? Math.floor(skill.Atk * BIG_ATK) : skill.Atk;
    if (skill.Speed <= 0) return;
    this.speed.x = Math.cos(angle) * skill.Speed;
    this.speed.y = Math.sin(angle) * skill.Speed;
  }

  override awake(): void {
    const { owner, angle } = this;
    const { ID, skName } = this.skill;
    EventBus.On(EventNames.MVC_GO_HOME, this, this.remove);
    EventBus.On(EventNames.MVC_Player_Death, this, this.remove);
    owner.getTransition('anim')?.play({ done: () => this.remove() });
    if (TURNED.has(ID)) owner.rotation = angle;
    if (skName) this.showFigure(skName);
    const life = LIFE_MS[ID];
    if (life) gameClock.once(life, this, this.remove);
    if (ID === 16) gameClock.once(DOG_BITES_MS, this, this.tire);
    if (ID === 17) gameClock.loop(PACK_BITES_EVERY_MS, this, this.bite);
  }

  private showFigure(name: string): void {
    const { owner, angle } = this;
    const figure = owner.addChild(new Figure(`duel/${name}`)).moveTo(owner.width / 2, owner.height);
    if (this.skill.ID === 15) this.letBullRun(figure);
    // Its place is that of the feet.
    else if (this.skill.ID === 11) figure.y = owner.height / 2;
    else if (Math.cos(angle) < 0) figure.scaleX = -1;
  }

  private letBullRun(bull: Figure): void {
    const { owner, angle } = this;
    owner.scale.set(angle, Math.abs(angle));
    bull.moveTo(0, owner.height / 2);
    Tween.to(bull, { x: owner.width }, BULL_RUNS_MS, { ease: 'linear', done: () => bull.play('ding') });
  }

  /** Shows that it hits no more. */
  private tire(): void {
    this.atk = 0;
    this.owner.alpha = SPENT_ALPHA;
  }

  override update(ms: number): void {
    if (this.target.disposed) {
      this.remove();
      return;
    }
    this.distance += this.skill.Speed;
    this.owner.moveTo(this.owner.x + this.speed.x, this.owner.y + this.speed.y);
    if (this.owner instanceof vSkill1) this.owner.m_rope.width = this.distance;
    this.hitCd -= ms;
    this.tryToHit();
    this.endIfSpent();
  }

  private tryToHit(): void {
    const { ID } = this.skill;
    if (ID === 17) return;
    if (ID === 13) {
      if (this.hitCd > 0 || !this.touches()) return;
      this.hitCd = GHOST_HITS_EVERY_MS;
      this.hit();
    } else if (!this.isOver && (ID === 10 ? this.shinesOn() : this.touches())) {
      this.isOver = true;
      this.hit();
      if (ID === 11) this.tire();
    }
  }

  private endIfSpent(): void {
    const { ID, Range } = this.skill;
    if (ID === 0) {
      this.remove();
      return;
    }
    const isFar = this.distance >= Range;
    if (ID === 16 && isFar) {
      this.speed.x = 0;
      this.speed.y = 0;
    }
    if (!FLYING.has(ID) || !(this.isOver || isFar)) return;
    const { x, y } = this.owner;
    if (ID === 1) EventBus.Send(EventNames.MVC_ZZ_END, [x, y, this.target]);
    this.remove();
  }

  private bite(): void {
    if (this.touches()) this.hit();
  }

  private hit(): void {
    this.target.beAtk(this.atk, this.skill.ID);
  }

  /** Around its middle; a villager's place is the middle of its feet. */
  private touches(): boolean {
    const { target } = this;
    const { x, y, width: w, height: h } = this.owner;
    return Utils.isCollision(
      { x: x - w / 2, y: y - h / 2, w, h },
      { x: target.X - target.Width / 2, y: target.Y - target.Height, w: target.Width, h: target.Height },
    );
  }

  private shinesOn(): boolean {
    const { owner } = this;
    if (!(owner instanceof vSkill10)) return false;
    const corners = [owner.m_p0, owner.m_p1, owner.m_p2, owner.m_p3];
    return Utils.PointInPoly(
      this.target.GlobalPoint(),
      corners.map((corner) => owner.convertTo(stage, corner.position)),
    );
  }

  private remove(): void {
    this.owner.dispose();
  }
}
