import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Drug } from '#core/rows/dav';
import { clamp, gameClock, Point, Tween } from '#engine';
import { RELEASED } from '#shell/controls/joystickAngle';
import { showDamage } from '#shell/effects/damageNumber';
import { Actor } from '#shell/map/Actor';
import { FRONT_Z_INDEX } from '#shell/map/zIndexAt';
import type { Component, ProgressBar } from '#toolkit';
import { MaoConst } from '../../goods/MaoConst.ts';
import { armourBonus, isMechaWorn } from '../../goods/worn.ts';
import { clampToMap } from './clampToMap.ts';
import type { HeroView } from './HeroView.ts';
import type { Target } from './Target.ts';

const MECHA_MAX_HP = 12_000;
const REVIVE_PROTECTION_MS = 5000;
/** Distance of a dash in pixels. */
const FlyD = 500;
const DASH = { durationMs: 250, cooldownMs: 2000 } as const;

/** Types of gift boxes on the map, as sent with `MVC_GAME_MAP_GIFT`. */
export const MapGift = { Health: 0, Gun: 1 } as const;

/** The cat's hit points and movement. Its weapons have their own scripts. */
export class MaoPlayerScript extends Actor<HeroView> implements Target {
  /** Enemies ignore the cat until it has landed. */
  hasLanded = false;
  MAX_HP: number = MaoConst.BaseHp;
  /** Share of the damage that the armour absorbs. */
  private m_def = 0;
  /** Distance per step in pixels. */
  private readonly m_speed = new Point();
  /** Direction of the joystick in radians, or `RELEASED`. */
  private m_angle = RELEASED;
  /** Whether the cat is protected after a revival. */
  private m_isRelife = false;
  /** Game time of the latest dash. */
  private m_flyTime = Number.NEGATIVE_INFINITY;

  constructor(
    private readonly map: Component,
    /** The bar in the corner of the screen. Its value is the cat's hit points. */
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
    // Calculates the maximum hit points and fills the bars.
    this.onEqChange();
  }

  override update(): void {
    if (this.isDown) return;
    const { owner, m_speed } = this;
    const { x, y } = clampToMap(this.map, { x: owner.x + m_speed.x, y: owner.y + m_speed.y });
    owner.moveTo(x, y);
  }

  get Comp(): HeroView {
    return this.owner;
  }

  /** Whether the cat has no hit points left. It can't do anything until it is revived. */
  get isDown(): boolean {
    return this.m_hpBar.value <= 0;
  }

  get isWalking(): boolean {
    return this.m_speed.x !== 0 || this.m_speed.y !== 0;
  }

  // ---- Hit points

  /** Recalculates the maximum hit points and the defence. Changing the equipment also heals the cat completely. */
  private onEqChange(): void {
    const { hp, defence } = armourBonus();
    this.m_def = defence;
    this.MAX_HP = isMechaWorn() ? MECHA_MAX_HP : MaoConst.BaseHp + hp;
    this.m_hpBar.max = this.MAX_HP;
    this.setHp(this.MAX_HP);
  }

  /** Sets the hit points within their limits and shows them on both bars. */
  private setHp(hp: number): void {
    const screenBar = this.m_hpBar;
    const barAboveCat = this.owner.m_hpBar;
    screenBar.value = clamp(hp, 0, screenBar.max);
    barAboveCat.max = screenBar.max;
    barAboveCat.value = screenBar.value;
  }

  private heal(hp: number): void {
    const { owner, m_hpBar } = this;
    const hpBefore = m_hpBar.value;
    this.setHp(hpBefore + hp);
    const healedHp = Math.round(m_hpBar.value - hpBefore);
    if (healedHp > 0 && owner.parent) showDamage(owner.parent, owner, healedHp, 'healed');
  }

  /** Called for every hit, also on enemies. */
  private onBulletHit(target: Target, damage: number): void {
    const isInvulnerable = this.isDown || this.m_isRelife;
    if (target !== this || isInvulnerable) return;
    const { owner, m_def: absorbedShare } = this;
    const lostHp = Math.floor(damage * (1 - absorbedShare));
    this.setHp(this.m_hpBar.value - lostHp);
    if (owner.parent) showDamage(owner.parent, owner, lostHp, 'lost');
    if (this.isDown) this.die();
  }

  private die(): void {
    this.owner.m_fall.play();
    EventBus.Send(EventNames.MVC_Player_Death, [this]);
  }

  /** The revived cat has full hit points, and can't be hurt for a moment. */
  private onRelife(revived: boolean): void {
    if (!revived) return;
    this.m_isRelife = true;
    this.setHp(this.MAX_HP);
    this.owner.m_rise.play();
    this.owner.m_shield.visible = true;
    gameClock.once(REVIVE_PROTECTION_MS, this, this.endProtection);
  }

  private endProtection(): void {
    this.m_isRelife = false;
    this.owner.m_shield.visible = false;
  }

  private onUseDrug({ Hp = 0, HpR = 0 }: Drug): void {
    const healing = Hp > 0 ? Hp : this.m_hpBar.max * HpR;
    if (!this.isDown) this.heal(healing);
  }

  private onMapGift(giftType: number): void {
    if (giftType === MapGift.Health && !this.isDown) this.heal(this.MAX_HP);
  }

  // ---- Movement

  /** The cat walks in the direction of the joystick until it is released. */
  private onJoystickMove(angle: number): void {
    this.m_angle = angle;
    if (angle === RELEASED) {
      this.m_speed.set(0, 0);
      return;
    }
    const { SPEED_MOVE } = MaoConst;
    this.m_speed.set(Math.cos(angle) * SPEED_MOVE, Math.sin(angle) * SPEED_MOVE);
    if (!this.isDown) this.owner.faceAngle(angle);
  }

  /** The mecha dashes in the direction of the joystick, or where it looks if the joystick is released. */
  private onJJFly(): void {
    const isCoolingDown = gameClock.now - this.m_flyTime <= DASH.cooldownMs;
    if (this.isDown || isCoolingDown) return;
    this.m_flyTime = gameClock.now;
    const { owner, m_angle } = this;
    const angle = m_angle === RELEASED ? owner.facingAngle : m_angle;
    const destination = {
      x: owner.x + Math.cos(angle) * FlyD,
      y: owner.y + Math.sin(angle) * FlyD,
    };
    Tween.to(owner, clampToMap(this.map, destination), DASH.durationMs, { ease: 'linear' });
  }
}
