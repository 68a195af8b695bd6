import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RoleVillager } from '#core/rows/cardBattle';
import { SoundMgr } from '#core/SoundMgr';
import { clamp, stage, Tween } from '#engine';
import type { DamageKind } from '#shell/effects/damageNumber';
import { showDamage } from '#shell/effects/damageNumber';
import { playClip } from '#shell/effects/playClip';
import { playEffectOnce } from '#shell/effects/playEffectOnce';
import { Actor } from '#shell/map/Actor';
import type { ProgressBar } from '#toolkit';
import { FighterAction } from '../../shared/FighterAction.ts';
import { GameConst } from '../../shared/GameConst.ts';
import type { FightEnding } from '../../shared/GameResultWnd.ts';
import type { PlayerF } from '../../ui/Game.gen.ts';
import { VillagerEgg } from '../../ui/Game.gen.ts';
import { VillagerFigure } from './VillagerFigure.ts';

/** Pixels per step. */
const WALK_SPEED = GameConst.SPEED_TOWER_PLAYER;
export const DASH_SPEED = WALK_SPEED * 4;
const DASH_DISTANCE_PX = 500;
/** Distance between two dust clouds during a dash. */
const DUST_SPACING_PX = 100;
/** Fighters keep this distance from the upper edge, because their heads would be outside the map. */
const ARENA_TOP_MARGIN_PX = 170;
const HOOK_PULL_DURATION_MS = 500;

/** The villager that hatches from an egg and throws eggs. */
export const EGG_ROLE_ID = 6;

export interface VillagerSetup {
  readonly role: RoleVillager;
  readonly hpBar: ProgressBar;
  readonly arena: { readonly width: number; readonly height: number };
}

/** The movement and health of a fighter. Its position is the point between the feet. */
export abstract class VillagerBody extends Actor<PlayerF> {
  protected readonly speed = { x: 0, y: 0 };
  protected isDashing = false;
  private dashedPx = 0;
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
    // Above the ring on the ground, below the arrow and the stars.
    owner.addChildAt(this.figure, 1).moveTo(role.W / 2, role.H);
    this.restoreHp();
    if (role.ID === EGG_ROLE_ID) this.hatchFromEgg();
    EventBus.On(EventNames.MVC_ZZ_END, this, this.onZZEnd);
  }

  private hatchFromEgg(): void {
    const egg = VillagerEgg.createInstance();
    playEffectOnce(this.owner, egg, this.Width / 2, this.Height, egg.m_hatch);
    SoundMgr.instance.playSound('duel/hatch');
  }

  /** Returns the centre of the body in stage coordinates. */
  GlobalPoint(): PointData {
    return this.owner.convertPointTo(stage, { x: this.Width / 2, y: this.Height / 2 });
  }

  // ---- Movement

  override update(_ms: number): void {
    if (this.isDead) return;
    const { owner, speed, isDashing } = this;
    if (isDashing) this.continueDash();
    owner.position.copyFrom(this.clampToArena(owner.x + speed.x, owner.y + speed.y));
    if (isDashing && this.dashedPx >= DASH_DISTANCE_PX) this.endDash();
  }

  /** Returns the closest position at which the fighter is completely visible. */
  private clampToArena(x: number, y: number): PointData {
    const { width, height } = this.setup.arena;
    const halfWidth = this.owner.width / 2;
    return { x: clamp(x, halfWidth, width - halfWidth), y: clamp(y, ARENA_TOP_MARGIN_PX, height) };
  }

  get isGiant(): boolean {
    return this.figure.isGrown;
  }

  protected walk(angle: number): void {
    if (this.isDead) return;
    this.speed.x = Math.cos(angle) * WALK_SPEED;
    this.speed.y = Math.sin(angle) * WALK_SPEED;
    this.figure.faceAngle(angle);
    this.playMovement();
  }

  protected stopWalking(): void {
    if (this.isDead) return;
    this.speed.x = 0;
    this.speed.y = 0;
    this.playMovement();
  }

  protected get isMoving(): boolean {
    return this.speed.x !== 0 || this.speed.y !== 0;
  }

  protected playMovement(): void {
    this.figure.playAction(this.isMoving ? FighterAction.Walk : FighterAction.Stand, true);
  }

  protected dash(speedX: number, speedY: number): void {
    this.dashedPx = 0;
    this.isDashing = true;
    this.speed.x = speedX;
    this.speed.y = speedY;
  }

  private continueDash(): void {
    const { parent: map } = this.owner;
    const isDustDue = this.dashedPx % DUST_SPACING_PX === 0;
    if (map && isDustDue) playClip(map, 'Game', 'puff', this.X, this.Y);
    this.dashedPx += DASH_SPEED;
  }

  protected endDash(): void {
    this.isDashing = false;
    this.speed.x = 0;
    this.speed.y = 0;
    if (this.figure.isWalking) this.playMovement();
  }

  /** A hook has ended its flight: pulls its thrower to this position. The target of the hook doesn't move. */
  private onZZEnd(x: number, y: number, target: VillagerBody): void {
    if (target === this) return;
    const destination = this.clampToArena(x, y + this.Height / 2);
    Tween.to(this.owner, destination, HOOK_PULL_DURATION_MS, { ease: 'linear' });
  }

  /** The animation of an attack has ended: continues to walk or stand. */
  protected onAnimationComplete(): void {
    if (!this.isDead) this.playMovement();
  }

  // ---- Health

  /** The style of the damage numbers. */
  protected abstract readonly damageKind: DamageKind;
  /** The result of the duel if this fighter dies. */
  protected abstract readonly endingOnDeath: FightEnding.DuelWon | FightEnding.DuelLost;

  get isDead(): boolean {
    return this.hp <= 0;
  }

  /** Restores full health. A dead fighter stands up. */
  protected restoreHp(): void {
    const { role, hpBar } = this.setup;
    this.hp = role.Hp;
    hpBar.max = role.Hp;
    hpBar.value = role.Hp;
    this.stopWalking();
  }

  /** A skill has hit this fighter. Subclasses can use the id for additional effects of the skill. */
  beAtk(damage: number, _skillId: number): void {
    const { owner, figure } = this;
    if (this.isDead || damage === 0) return;
    SoundMgr.instance.playSound('duel/hit');
    if (owner.parent) showDamage(owner.parent, owner, damage, this.damageKind);
    figure.flashOnHit();
    this.hp = Math.max(0, this.hp - damage);
    this.setup.hpBar.value = this.hp;
    if (this.isDead) this.die();
  }

  private die(): void {
    this.figure.playAction(FighterAction.FallDown, false);
    EventBus.Send(EventNames.MVC_Player_Death, { win: this.endingOnDeath });
  }
}
