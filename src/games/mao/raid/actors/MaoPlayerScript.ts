import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Drug } from '#core/rows/dav';
import { clamp, gameClock, Point, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import { RELEASED } from '#shell/controls/joystickAngle';
import { showDamage } from '#shell/effects/damageNumber';
import { Actor } from '#shell/map/Actor';
import { FRONT_Z_INDEX } from '#shell/map/zIndexAt';
import type { Component, ProgressBar } from '#toolkit';
import { MaoConst } from '../../goods/MaoConst.ts';
import { armour } from '../../goods/worn.ts';
import { onGround } from './ground.ts';
import type { HeroView } from './HeroView.ts';
import type { Target } from './Target.ts';

const MECHA_HP = 12_000;
const SAFE_AFTER_REVIVAL_MS = 5000;
/** So far a dash goes, px. */
const FlyD = 500;
const DASH = { ms: 250, everyMs: 2000 } as const;

/** What a gift box of the raid holds. */
export const MapGift = { Health: 0, Gun: 1 } as const;

/** The cat itself: what it bears, how it walks, and its end. Its arms have scripts of their own. */
export class MaoPlayerScript extends Actor<HeroView> implements Target {
  /** Before that nobody can do anything to it, nor it to them. */
  hasLanded = false;
  MAX_HP: number = MaoConst.BaseHp;
  /** The share of damage that armour takes. */
  private m_def = 0;
  private readonly m_speed = new Point();
  /** Where the stick leads, or `RELEASED`. */
  private m_angle = RELEASED;
  private m_isRelife = false;
  private m_flyTime = Number.NEGATIVE_INFINITY;

  constructor(
    private readonly map: Component,
    /** Its value is the cat's life. */
    private readonly m_hpBar: ProgressBar,
  ) {
    super();
  }

  override awake(): void {
    this.owner.zIndex = FRONT_Z_INDEX;
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    EventBus.On(EventNames.MVC_GAME_FELIFE, this, this.onRelife);
    EventBus.On(EventNames.MVC_BULLET_HIT, this, this.onBulletHit);
    EventBus.On(EventNames.MVC_Boss_Atk, this, this.onBulletHit);
    EventBus.On(EventNames.MVC_USE_Drug, this, this.onUseDrug);
    EventBus.On(EventNames.MVC_Wear_EQ, this, this.onEqChange);
    EventBus.On(EventNames.MVC_JJ_FLY, this, this.onJJFly);
    EventBus.On(EventNames.MVC_GAME_MAP_GIFT, this, this.onMapGift);
    this.onEqChange();
  }

  override update(): void {
    if (this.isDown) return;
    const { owner, m_speed } = this;
    const { x, y } = onGround(this.map, { x: owner.x + m_speed.x, y: owner.y + m_speed.y });
    owner.moveTo(x, y);
  }

  get Comp(): HeroView {
    return this.owner;
  }

  /** Whoever is down can do nothing until a revival. */
  get isDown(): boolean {
    return this.m_hpBar.value <= 0;
  }

  get walks(): boolean {
    return this.m_speed.x !== 0 || this.m_speed.y !== 0;
  }

  // ---- Life

  /** What is worn gives life and defence. Whoever changes it is well again. */
  private onEqChange(): void {
    const { hp, defence } = armour();
    this.m_def = defence;
    this.MAX_HP = GameData.inst.wearJJ ? MECHA_HP : MaoConst.BaseHp + hp;
    this.m_hpBar.max = this.MAX_HP;
    this.setHp(this.MAX_HP);
  }

  /** Never more than there can be, nor less than nothing. */
  private setHp(hp: number): void {
    this.m_hpBar.value = clamp(hp, 0, this.m_hpBar.max);
    const { m_hpBar } = this.owner;
    m_hpBar.max = this.m_hpBar.max;
    m_hpBar.value = this.m_hpBar.value;
  }

  private heal(hp: number): void {
    const { owner, m_hpBar } = this;
    const before = m_hpBar.value;
    this.setHp(before + hp);
    const gained = Math.round(m_hpBar.value - before);
    if (gained > 0 && owner.parent) showDamage(owner.parent, owner, gained, 'healed');
  }

  private onBulletHit(target: Target, damage: number): void {
    if (target !== this || this.isDown || this.m_isRelife) return;
    const { owner } = this;
    const lost = Math.floor(damage * (1 - this.m_def));
    this.setHp(this.m_hpBar.value - lost);
    if (owner.parent) showDamage(owner.parent, owner, lost, 'lost');
    if (!this.isDown) return;
    owner.m_fall.play();
    EventBus.Send(EventNames.MVC_Player_Death, [this]);
  }

  private onRelife(revived: boolean): void {
    if (!revived) return;
    this.m_isRelife = true;
    this.setHp(this.MAX_HP);
    this.owner.m_rise.play();
    this.owner.m_shield.visible = true;
    gameClock.once(SAFE_AFTER_REVIVAL_MS, this, this.endSafety);
  }

  private endSafety(): void {
    this.m_isRelife = false;
    this.owner.m_shield.visible = false;
  }

  private onUseDrug({ Hp = 0, HpR = 0 }: Drug): void {
    if (!this.isDown) this.heal(Hp > 0 ? Hp : this.m_hpBar.max * HpR);
  }

  private onMapGift(kind: number): void {
    if (kind === MapGift.Health && !this.isDown) this.heal(this.MAX_HP);
  }

  // ---- Walking

  private onJoystickMove(angle: number): void {
    this.m_angle = angle;
    if (angle === RELEASED) {
      this.m_speed.set(0, 0);
      return;
    }
    this.m_speed.set(Math.cos(angle) * MaoConst.SPEED_MOVE, Math.sin(angle) * MaoConst.SPEED_MOVE);
    if (!this.isDown) this.owner.face(angle);
  }

  /** The mecha leaps where the stick leads, or where it looks. */
  private onJJFly(): void {
    if (this.isDown || gameClock.now - this.m_flyTime <= DASH.everyMs) return;
    this.m_flyTime = gameClock.now;
    const { owner, m_angle } = this;
    const angle = m_angle === RELEASED ? owner.lookAngle : m_angle;
    const goal = { x: owner.x + Math.cos(angle) * FlyD, y: owner.y + Math.sin(angle) * FlyD };
    Tween.to(owner, onGround(this.map, goal), DASH.ms, { ease: 'linear' });
  }
}
