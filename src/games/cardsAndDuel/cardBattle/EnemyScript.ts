import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { FogEnemy } from '#core/rows/cardBattle';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { playClip } from '#shell/effects/playClip';
import { Figure } from '#shell/Figure';
import { Actor } from '#shell/map/Actor';
import { MIN_TURN_DISTANCE_PX } from '#shell/map/AvoidHeroOverlap';
import { Camp } from '../shared/camps.ts';
import { FighterAction } from '../shared/FighterAction.ts';
import type { EnemyD } from '../ui/Game.gen.ts';
import type { Fighter } from './Fighter.ts';
import { ATTACK_HIT_DELAY_MS } from './Fighter.ts';

/** The detection range of an enemy is a multiple of this distance. */
const DETECTION_RANGE_UNIT_PX = 360;
/** An enemy stops at this distance from the hero. */
const MIN_CHASE_DISTANCE_PX = 30;
const ATTACK_INTERVAL = { normalMs: 1000, fastMs: 750 } as const;
const RESPAWN_DELAY_MS = 60_000;
/** Space for the damage numbers above the level of an enemy. */
const DAMAGE_NUMBER_HEIGHT_PX = 40;
/**
 * The health bar and the level are moved up by this share of the body height, because tails and horns are higher than
 * the body.
 */
const ENEMY_LABEL_OFFSET_SHARES: Readonly<Record<string, number>> = {
  'game/scorpion': 0.28,
  'game/dragon': 0.25,
  'game/dragonKing': 0.17,
};

/** An enemy. It chases the hero within its detection range, and comes back one minute after its death. */
export class EnemyScript extends Actor<EnemyD> implements Fighter {
  private readonly figure: Figure;
  private m_birthPoint = { x: 0, y: 0 };
  private m_isOver = false;
  /** Time until the next attack can start. */
  private m_atkTime = 0;
  private m_actionName = '';
  lastAttackTimeMs = Number.NEGATIVE_INFINITY;

  constructor(
    private readonly m_enemy: FogEnemy,
    private readonly hero: Fighter,
  ) {
    super();
    this.figure = new Figure(m_enemy.sk);
  }

  /** The enemy appears where it was placed on the map. After its death, it comes back there. */
  override awake(): void {
    this.addFigure();
    this.initLabels();
    const { x, y } = this.owner;
    this.m_birthPoint = { x, y: Math.max(y, this.minY) };
    this.spawn();
  }

  /** The figure looks to the left at first. */
  private addFigure(): void {
    const { owner, figure } = this;
    const { W: width, H: height, Scale: scale } = this.m_enemy;
    owner.setSize(width * scale, height * scale);
    owner.addChildAt(figure.moveTo(owner.width / 2, owner.height), 0);
    this.turnLeftOrRight(-1);
  }

  private initLabels(): void {
    const { m_hpBar, m_lvTF, height } = this.owner;
    const isBoss = this.m_enemy.Boss === 1;
    m_lvTF.text = `${isBoss ? 'Boss ' : ''}Lv.${this.Level}`;
    const offsetShare = ENEMY_LABEL_OFFSET_SHARES[this.figureName] ?? 0;
    for (const label of [m_hpBar, m_lvTF]) label.y -= height * offsetShare;
  }

  get Exp(): number {
    return this.m_enemy.Exp;
  }
  get Level(): number {
    return this.m_enemy.lv;
  }
  get figureName(): string {
    return this.m_enemy.sk;
  }
  get isDead(): boolean {
    return this.m_isOver;
  }

  /** Height of the enemy with the health bar and the level above the head. */
  get heightWithLabels(): number {
    return this.Height - this.owner.m_lvTF.y;
  }
  /** Farther up, the upper edge of the map would hide the level or the damage numbers. */
  get minY(): number {
    return this.heightWithLabels + DAMAGE_NUMBER_HEIGHT_PX;
  }

  /** Also brings a dead enemy back. */
  private spawn(): void {
    const { owner, m_enemy, m_birthPoint } = this;
    this.m_isOver = false;
    this.m_atkTime = 0;
    owner.visible = true;
    owner.moveTo(m_birthPoint.x, m_birthPoint.y);
    owner.m_hpBar.max = m_enemy.Hp;
    owner.m_hpBar.value = m_enemy.Hp;
    this.playAction(FighterAction.Stand);
  }

  /** The wider an enemy is, the farther it reaches. */
  override update(ms: number): void {
    if (this.m_isOver) return;
    // Other enemies may have pushed this one up.
    this.owner.y = Math.max(this.Y, this.minY);
    const heroDistance = Utils.GetDistance(this.X, this.Y, this.hero.X, this.hero.Y);
    this.followHero(heroDistance, ms);
    this.m_atkTime -= ms;
    const canAttack = this.m_atkTime <= 0 && heroDistance < this.Width;
    if (canAttack) this.attack();
  }

  /** Walks to the hero if the hero is within the detection range. Otherwise the enemy stands. */
  private followHero(heroDistance: number, ms: number): void {
    const { alert, Speed: speed } = this.m_enemy;
    const detectionRange = alert * DETECTION_RANGE_UNIT_PX;
    const goal = { x: this.hero.X, y: Math.max(this.hero.Y, this.minY) };
    const goalDistance = Utils.GetDistance(this.X, this.Y, goal.x, goal.y);
    const isChasing = goalDistance > MIN_CHASE_DISTANCE_PX && heroDistance <= detectionRange;
    if (isChasing) this.walkTowards(goal, (speed * ms) / 1000);
    this.faceHero();
    const isAttacking = this.m_actionName === FighterAction.Attack;
    if (!isAttacking) this.playAction(isChasing ? FighterAction.Walk : FighterAction.Stand);
  }

  private walkTowards(goal: PointData, distancePx: number): void {
    const { owner } = this;
    const angle = Utils.GetAngle(goal.x, goal.y, owner.x, owner.y);
    owner.moveTo(owner.x + Math.cos(angle) * distancePx, owner.y + Math.sin(angle) * distancePx);
  }

  /** Turns to the hero, even if the enemy isn't moving. */
  private faceHero(): void {
    const dx = this.hero.X - this.owner.drawnX;
    if (Math.abs(dx) > MIN_TURN_DISTANCE_PX) this.turnLeftOrRight(dx);
  }

  /** Turns to the left if `dx` is negative, otherwise to the right. */
  private turnLeftOrRight(dx: number): void {
    const { Scale: scale } = this.m_enemy;
    this.figure.scale.set(dx < 0 ? -scale : scale, scale);
  }

  /** Starts an animation. After an attack, the enemy stands. */
  private playAction(action: FighterAction): void {
    if (action === this.m_actionName) return;
    this.m_actionName = action;
    if (action === FighterAction.Attack)
      this.figure.play(action, false, () => this.playAction(FighterAction.Stand));
    else this.figure.play(action);
  }

  // ---- Attacking

  private attack(): void {
    const isFastAttacker = this.m_enemy.FastAtk > 0;
    this.m_atkTime = isFastAttacker ? ATTACK_INTERVAL.fastMs : ATTACK_INTERVAL.normalMs;
    this.playAction(FighterAction.Attack);
    gameClock.once(ATTACK_HIT_DELAY_MS, this, this.createHitBox);
  }

  private createHitBox(): void {
    const { X, Y, Width, Height } = this;
    const middleY = Y - Height / 2;
    const damage = this.m_enemy.Atk;
    this.lastAttackTimeMs = gameClock.now;
    EventBus.Send(EventNames.MVC_ATK_Create_Bullet, [X, middleY, Width, Height, damage, Camp.Enemy]);
  }

  // ---- Health

  /** The hero has hit this enemy. */
  beAtk(damage: number): void {
    const { m_hpBar, m_lvTF, parent: map } = this.owner;
    if (this.m_isOver || !map) return;
    SoundMgr.instance.playSound('Game/hit');
    showDamage(map, m_lvTF, damage, 'dealt');
    m_hpBar.value -= damage;
    if (m_hpBar.value <= 0) this.die(map);
  }

  /** The enemy disappears in a cloud of smoke, and comes back after a while. */
  private die(map: DisplayObject): void {
    const { owner } = this;
    this.m_isOver = true;
    owner.visible = false;
    const { x, y } = owner.middleIn(map);
    const smoke = playClip(map, 'Game', 'puff', x, y);
    smoke.zIndex = owner.zIndex;
    gameClock.once(RESPAWN_DELAY_MS, this, this.spawn);
    EventBus.Send(EventNames.MVC_Del_Enemy, [this]);
  }
}
