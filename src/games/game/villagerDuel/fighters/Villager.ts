import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RoleVillager } from '#core/rows/cardBattle';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { gameClock, stage, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import type { DamageKind } from '#shell/effects/damageNumber';
import { showDamage } from '#shell/effects/damageNumber';
import { Figure } from '#shell/Figure';
import { Actor } from '#shell/map/Actor';
import type { ProgressBar } from '#toolkit';
import type { Camp } from '../../shared/camps.ts';
import { GameConst } from '../../shared/GameConst.ts';
import type { Ending } from '../../shared/GameResultWnd.ts';
import type { PlayerF } from '../../ui/Game.gen.ts';

/** Pixels in a step. */
const WALK_SPEED = GameConst.SPEED_TOWER_PLAYER;
const DASH_SPEED = WALK_SPEED * 4;
const DASH_PX = 500;
/** Nobody gets nearer to the upper edge. */
const TOP_PX = 90;

const STRIKE_LOCK_MS = 750;
const GROWTH = { times: 3, ms: 10_000 } as const;
/** The bull runs so far before a villager of full size. */
const BULL_PX = 200;
/** After its dog a villager sends the pack. */
const PACK_AFTER_MS = 400;
const GLIDE_MS = 500;
/** The legs of a figure keep step with its speed. */
const STEPS_RATE = 1.3;

export interface VillagerSetup {
  readonly role: RoleVillager;
  readonly hpBar: ProgressBar;
  readonly arena: { readonly width: number; readonly height: number };
}

/**
 * A fighter of the duel, steered by the player or by the computer: how it moves, what its skills do, and what it
 * loses. Its place is the middle of its feet.
 */
export abstract class Villager extends Actor<PlayerF> {
  protected abstract readonly camp: Camp;
  protected readonly speed = { x: 0, y: 0 };
  protected isFly = false;
  private flyDistance = 0;
  private isAtk = false;
  private isBig = false;
  private hp = 0;
  private actionName = '';
  private actionEnd = true;
  private figure!: Figure;
  /** 1 to the right, -1 to the left. */
  protected side: 1 | -1 = 1;

  constructor(protected readonly setup: VillagerSetup) {
    super();
  }

  override awake(): void {
    const { role } = this.setup;
    this.owner.setSize(role.W, role.H);
    this.figure = new Figure(`duel/${role.sk}`);
    this.figure.skin = GameData.inst.fogRoleLevel - 1;
    this.owner.addChild(this.figure).moveTo(role.W / 2, role.H);
    this.rescale();
    this.playAction('daiji', true);
    this.refill();
    EventBus.On(EventNames.MVC_ZZ_END, this, this.onZZEnd);
  }

  /** The middle of its body on the stage. */
  GlobalPoint(): PointData {
    return this.owner.convertTo(stage, { x: this.Width / 2, y: this.Height / 2 });
  }

  // ---- Moving

  override update(_ms: number): void {
    const { owner, speed } = this;
    const { width, height } = this.setup.arena;
    if (this.isFly) this.flyDistance += DASH_SPEED;
    owner.moveTo(
      Math.min(Math.max(owner.x + speed.x, 0), width),
      Math.min(Math.max(owner.y + speed.y, TOP_PX), height),
    );
    owner.zIndex = owner.y;
    if (this.isFly && this.flyDistance >= DASH_PX) this.endDash();
  }

  protected walk(angle: number): void {
    this.speed.x = Math.cos(angle) * WALK_SPEED;
    this.speed.y = Math.sin(angle) * WALK_SPEED;
    this.lookAlong(angle);
    this.playAction('yidong', true);
  }

  protected stand(): void {
    this.speed.x = 0;
    this.speed.y = 0;
    this.playAction('daiji', true);
  }

  private dash(angle: number): void {
    this.flyDistance = 0;
    this.isFly = true;
    this.speed.x = Math.cos(angle) * DASH_SPEED;
    this.speed.y = Math.sin(angle) * DASH_SPEED;
  }

  protected endDash(): void {
    this.isFly = false;
    this.speed.x = 0;
    this.speed.y = 0;
    if (this.actionName === 'yidong') this.playAction('daiji', true);
  }

  /** Whoever has thrown the hammer follows it; the one whom it was thrown at stays. */
  private onZZEnd(x: number, y: number, target: Villager): void {
    if (target !== this) Tween.to(this.owner, { x, y }, GLIDE_MS, { ease: 'linear' });
  }

  // ---- Looking

  /** Straight up and down it goes on looking to its side. */
  protected lookAlong(angle: number): void {
    const across = Math.cos(angle);
    if (Math.abs(across) > 0.01) this.look(across > 0 ? 1 : -1);
  }

  protected look(side: 1 | -1): void {
    this.side = side;
    this.rescale();
  }

  /** How large its figure is drawn. */
  protected get size(): number {
    return this.setup.role.Scale * (this.isBig ? GROWTH.times : 1);
  }

  private rescale(): void {
    this.figure.scale.set(this.size * this.side, this.size);
  }

  /** Walking never cuts a blow short. */
  protected playAction(name: string, loop: boolean): void {
    if (name === this.actionName) return;
    if (name === 'yidong' && this.actionName !== 'daiji' && !this.actionEnd) return;
    this.actionName = name;
    this.actionEnd = loop;
    this.figure.playbackRate = name === 'yidong' ? STEPS_RATE : 1;
    this.figure.play(name, loop, loop ? null : () => this.onAnimationComplete());
  }

  /** Who is on the way goes on walking after a blow. */
  protected onAnimationComplete(): void {
    this.actionEnd = true;
    this.playAction(this.speed.x || this.speed.y ? 'yidong' : 'daiji', true);
  }

  // ---- Skills

  /** Where a skill without an aim goes. */
  protected abstract get aheadAngle(): number;

  protected useSkill(skillId: number, angle = this.aheadAngle): void {
    const skill = TableMgr.inst.sys_roleVillagerSkill.getData(skillId);
    if (skill) this.playAction(skill.Action, false);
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
        this.sendBullet(15, this.size * this.side, this.X + BULL_PX * this.size * this.side, this.Y);
        break;
      case 16:
        this.hunt();
        break;
      default:
        if (!this.canThrow(skillId)) return;
        this.lookAlong(angle);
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
    this.lookAlong(angle);
    SoundMgr.instance.playSound('duel/strike');
    this.sendBullet(0, angle);
  }

  private unlock(): void {
    this.isAtk = false;
  }

  private dashWith(skillId: number, angle: number): void {
    if (this.isFly) return;
    this.dash(angle);
    this.lookAlong(angle);
    if (skillId === 11) this.sendBullet(11, angle, this.X, this.Y);
    else if (skillId !== 5) this.sendBullet(skillId, angle);
  }

  /** Another growth does not make it larger, and ends with the first. */
  private grow(): void {
    this.isBig = true;
    this.rescale();
    gameClock.once(GROWTH.ms, this, () => {
      this.isBig = false;
      this.rescale();
    });
  }

  /** It runs to its side; the dog goes with it, the pack follows. */
  private hunt(): void {
    if (this.isFly) return;
    const angle = this.side > 0 ? 0 : Math.PI;
    this.flyDistance = 0;
    this.isFly = true;
    this.speed.x = this.size * this.side * DASH_SPEED;
    this.sendBullet(16, angle);
    gameClock.once(PACK_AFTER_MS, this, () => this.sendBullet(17, angle));
  }

  private sendBullet(skillId: number, angle: number, x = this.X, y = this.Y - this.Height / 2): void {
    if (skillId) SoundMgr.instance.playSound('duel/skill');
    EventBus.Send(EventNames.MVC_ATK_Create_Bullet, [skillId, angle, x, y, this.camp, this.isBig]);
  }

  // ---- Life

  /** How the number of a hit looks. */
  protected abstract readonly hurt: DamageKind;
  /** What its end tells the duel. */
  protected abstract readonly endsWith: Ending;

  protected refill(): void {
    const { role, hpBar } = this.setup;
    this.hp = role.Hp;
    hpBar.max = role.Hp;
    hpBar.value = role.Hp;
  }

  /** Who has fallen loses nothing more. */
  beAtk(damage: number, _skillId: number): void {
    if (this.hp <= 0) return;
    SoundMgr.instance.playSound('duel/hit');
    if (this.owner.parent) showDamage(this.owner.parent, this.owner, damage, this.hurt);
    this.hp = Math.max(0, this.hp - damage);
    this.setup.hpBar.value = this.hp;
    if (this.hp === 0) EventBus.Send(EventNames.MVC_Player_Death, { win: this.endsWith });
  }
}
