import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RoleVillager } from '#core/rows/cardBattle';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { gameClock, stage, Tween } from '#engine';
import type { DamageKind } from '#shell/effects/damageNumber';
import { showDamage } from '#shell/effects/damageNumber';
import { playClip } from '#shell/effects/playClip';
import { showOnce } from '#shell/effects/showOnce';
import { Actor } from '#shell/map/Actor';
import type { ProgressBar } from '#toolkit';
import type { Camp } from '../../shared/camps.ts';
import { GameConst } from '../../shared/GameConst.ts';
import type { Ending } from '../../shared/GameResultWnd.ts';
import type { PlayerF } from '../../ui/Game.gen.ts';
import { VillagerEgg } from '../../ui/Game.gen.ts';
import { VillagerFigure } from './VillagerFigure.ts';

/** Pixels in a step. */
const WALK_SPEED = GameConst.SPEED_TOWER_PLAYER;
const DASH_SPEED = WALK_SPEED * 4;
const DASH_PX = 500;
/** Whoever dashes leaves dust behind, so far apart. */
const DUST_PX = 100;
/** Nobody gets nearer to the upper edge. */
const TOP_PX = 90;

const STRIKE_LOCK_MS = 750;
const GROWTH_MS = 10_000;
/** The bull runs so far before a villager of full size. */
const BULL_PX = 200;
/** After its dog a villager sends the pack. */
const PACK_AFTER_MS = 400;
const GLIDE_MS = 500;

/** The one who hatches, and lays eggs. */
export const EGG_ROLE = 6;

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
  protected figure!: VillagerFigure;

  constructor(protected readonly setup: VillagerSetup) {
    super();
  }

  override awake(): void {
    const { owner } = this;
    const { role } = this.setup;
    owner.setSize(role.W, role.H);
    this.figure = new VillagerFigure(role, () => this.onAnimationComplete());
    // On its ring, under its signs.
    owner.addChildAt(this.figure, 1).moveTo(role.W / 2, role.H);
    this.refill();
    if (role.ID === EGG_ROLE) this.hatch();
    EventBus.On(EventNames.MVC_ZZ_END, this, this.onZZEnd);
  }

  private hatch(): void {
    const egg = VillagerEgg.createInstance();
    showOnce(this.owner, egg, this.Width / 2, this.Height, egg.m_hatch);
  }

  /** The middle of its body on the stage. */
  GlobalPoint(): PointData {
    return this.owner.convertTo(stage, { x: this.Width / 2, y: this.Height / 2 });
  }

  // ---- Moving

  override update(_ms: number): void {
    const { owner, speed } = this;
    const { width, height } = this.setup.arena;
    if (this.isDown) return;
    if (this.isFly) this.fly();
    owner.moveTo(
      Math.min(Math.max(owner.x + speed.x, 0), width),
      Math.min(Math.max(owner.y + speed.y, TOP_PX), height),
    );
    owner.zIndex = owner.y;
    if (this.isFly && this.flyDistance >= DASH_PX) this.endDash();
  }

  protected walk(angle: number): void {
    if (this.isDown) return;
    this.speed.x = Math.cos(angle) * WALK_SPEED;
    this.speed.y = Math.sin(angle) * WALK_SPEED;
    this.figure.lookAlong(angle);
    this.figure.playAction('yidong', true);
  }

  protected stand(): void {
    if (this.isDown) return;
    this.speed.x = 0;
    this.speed.y = 0;
    this.figure.playAction('daiji', true);
  }

  private dash(x: number, y: number): void {
    this.flyDistance = 0;
    this.isFly = true;
    this.speed.x = x;
    this.speed.y = y;
  }

  private fly(): void {
    const { parent } = this.owner;
    if (parent && this.flyDistance % DUST_PX === 0) playClip(parent, 'Game', 'puff', this.X, this.Y);
    this.flyDistance += DASH_SPEED;
  }

  protected endDash(): void {
    this.isFly = false;
    this.speed.x = 0;
    this.speed.y = 0;
    if (this.figure.isWalking) this.figure.playAction('daiji', true);
  }

  /** Whoever has thrown the hook is drawn after it, with the middle of the body; the one whom it was thrown at stays. */
  private onZZEnd(x: number, y: number, target: Villager): void {
    if (target !== this) Tween.to(this.owner, { x, y: y + this.Height / 2 }, GLIDE_MS, { ease: 'linear' });
  }

  /** Who is on the way goes on walking after a blow. */
  protected onAnimationComplete(): void {
    if (this.isDown) return;
    this.figure.playAction(this.speed.x || this.speed.y ? 'yidong' : 'daiji', true);
  }

  // ---- Skills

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

  // ---- Life

  /** How the number of a hit looks. */
  protected abstract readonly hurt: DamageKind;
  /** What its end tells the duel. */
  protected abstract readonly endsWith: Ending;

  get isDown(): boolean {
    return this.hp <= 0;
  }

  /** Whoever lay there gets up. */
  protected refill(): void {
    const { role, hpBar } = this.setup;
    this.hp = role.Hp;
    hpBar.max = role.Hp;
    hpBar.value = role.Hp;
    this.stand();
  }

  /** Who has fallen loses nothing more. */
  beAtk(damage: number, _skillId: number): void {
    const { owner, figure } = this;
    if (this.isDown || damage === 0) return;
    SoundMgr.instance.playSound('duel/hit');
    if (owner.parent) showDamage(owner.parent, owner, damage, this.hurt);
    figure.flinch();
    this.hp = Math.max(0, this.hp - damage);
    this.setup.hpBar.value = this.hp;
    if (!this.isDown) return;
    figure.playAction('daodi', false);
    EventBus.Send(EventNames.MVC_Player_Death, { win: this.endsWith });
  }
}
