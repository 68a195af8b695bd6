import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Box } from '#engine';
import { Script, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import { Figure } from '#shell/Figure';
import { overlap } from '#shell/map/boxes';
import { DuVuEvents } from '../DuVuEvents.ts';
import type { DuVuBoss, DuVuEnemy, DuVuPlayer } from '../ui/GameDuVu.gen.ts';
import { holdPose } from './holdPose.ts';
import { showHpChange } from './showHpChange.ts';
import { walkAroundCorners } from './walkAroundCorners.ts';

const ENEMY_SPEED_PX_PER_STEP = 2;
/** Enemies of the map notice the player at this distance. Those of a wave come from anywhere. */
const PLAYER_DETECTION_RANGE_PX = 500;
const ENEMY_ATTACK_RANGE_PX = 50;
/** Enemies further down are drawn in front, in steps of this height. Corpses are behind them all. */
const DRAWING_ORDER_ROW_HEIGHT_PX = 12;
/** Short, so that corpses don't pile up around the player. */
const CORPSE_FADE_MS = 600;
/** Pale blue for stunned enemies. */
const STUN_TINT = 0x9fc4ff;

enum DuVuEnemyAct {
  Idle = 'daiji',
  Move = 'yidong',
  Atk = 'gongji',
  BeAtk = 'shouji',
  Die = 'siwang',
}

type EnemyAppearance = readonly [figureName: string, skin: string];

/** What differs between kinds of enemies. */
export interface EnemyStats {
  /** Each enemy gets one of these at random. */
  readonly appearances: readonly [EnemyAppearance, ...EnemyAppearance[]];
  readonly hp: number;
  readonly damage: number;
  readonly attackIntervalMs: number;
  /** Coins and experience for killing it. */
  readonly reward: number;
  /** Whether a hit interrupts its movement. */
  readonly isStaggeredByHits: boolean;
}

/** Minions are the ordinary enemies of all maps. */
const MINION_STATS: EnemyStats = {
  appearances: [
    ['DuVu/xiaoyao1', 'goblin'],
    ['DuVu/xiaoyao2', 'ox'],
    ['DuVu/xiaoyao1', 'ape'],
    ['DuVu/xiaoyao2', 'pig'],
  ],
  hp: 100,
  damage: 10,
  attackIntervalMs: 1500,
  reward: 10,
  isStaggeredByHits: true,
};

/** Walks towards the player and attacks. The player is paid when it dies. */
export class DuVuEnemyScript extends Script<DuVuEnemy | DuVuBoss> {
  private readonly figure: Figure;
  /** Pixels per step, or 0 while the enemy stands. */
  private readonly speed = { x: 0, y: 0 };
  protected msUntilAttack: number;
  private remainingStunMs = 0;
  /** An attack or a reaction to a hit. It has to end before the next action can start. */
  private currentAction: DuVuEnemyAct | null = null;

  constructor(
    private readonly walls: readonly Box[],
    private readonly player: DuVuPlayer,
    /** Whether it belongs to a wave of the arena. */
    private readonly isFromWave: boolean,
    protected readonly stats: EnemyStats = MINION_STATS,
  ) {
    super();
    const { appearances, attackIntervalMs } = stats;
    const randomIndex = Math.floor(Math.random() * appearances.length);
    const [figureName, skin] = appearances[randomIndex] ?? appearances[0];
    this.figure = new Figure(figureName);
    this.figure.skin = skin;
    this.msUntilAttack = attackIntervalMs;
  }

  override awake(): void {
    const { m_hpBar, m_sk } = this.owner;
    m_hpBar.max = this.stats.hp;
    m_hpBar.value = this.stats.hp;
    m_sk.addChild(this.figure);
    this.faceTowards(this.player.x - this.owner.x);
    EventBus.On(EventNames.MVC_CREATE_BULLET, this, this.onBullet);
    EventBus.On(EventNames.MVC_USE_SKILL_SUCCESS, this, this.onStun);
  }

  override update(ms: number): void {
    // Wait until the figure is loaded and visible.
    if (!this.figure.skeleton) return;
    this.updateAi(ms);
    if (this.isStunned) this.updateStun(ms);
    this.moveOrStand();
  }

  private moveOrStand(): void {
    const { x, y } = this.speed;
    const isMoving = x !== 0 || y !== 0;
    if (isMoving) walkAroundCorners(this.owner, this.speed, this.walls);
    this.owner.zIndex = Math.floor(this.owner.drawnY / DRAWING_ORDER_ROW_HEIGHT_PX);
    if (!this.currentAction) this.figure.play(isMoving ? DuVuEnemyAct.Move : DuVuEnemyAct.Idle);
  }

  // ---- Behaviour

  /** An enemy that doesn't notice the player stands still, or walks on as before. */
  private updateAi(ms: number): void {
    this.msUntilAttack -= ms;
    const dx = this.player.x - this.owner.x;
    const dy = this.player.y - this.owner.y;
    const distance = Math.hypot(dx, dy);
    const hasNoticedPlayer = this.isFromWave || distance < PLAYER_DETECTION_RANGE_PX;
    if (distance <= ENEMY_ATTACK_RANGE_PX) this.stopAndAttack();
    else if (hasNoticedPlayer) this.walkTowardsPlayer(dx, dy);
  }

  private stopAndAttack(): void {
    this.setSpeed(0, 0);
    if (this.msUntilAttack <= 0) this.attack();
  }

  private walkTowardsPlayer(dx: number, dy: number): void {
    const distance = Math.hypot(dx, dy);
    this.setSpeed((dx / distance) * ENEMY_SPEED_PX_PER_STEP, (dy / distance) * ENEMY_SPEED_PX_PER_STEP);
    this.faceTowards(dx);
  }

  private setSpeed(x: number, y: number): void {
    this.speed.x = x;
    this.speed.y = y;
  }

  /** Does not turn if the target is straight above or below. */
  private faceTowards(dx: number): void {
    if (Math.abs(dx) > 1) this.figure.scaleX = Math.sign(dx);
  }

  protected get isStunned(): boolean {
    return this.remainingStunMs > 0;
  }

  protected attack(): void {
    if (!this.isStunned) this.playAction(DuVuEnemyAct.Atk, () => this.hitPlayer());
  }

  /** Plays an animation to its end. While one is playing, no other one can start. */
  private playAction(action: DuVuEnemyAct, onEnd: () => void = () => {}): void {
    if (this.currentAction) return;
    this.currentAction = action;
    this.figure.play(action, false, () => {
      this.currentAction = null;
      onEnd();
    });
  }

  /** Hits the area in front of the enemy when its attack animation ends. */
  private hitPlayer(): void {
    this.msUntilAttack = this.stats.attackIntervalMs;
    const { x, y, width, height } = this.owner;
    const isFacingRight = this.figure.scaleX > 0;
    const area: Box = { x: isFacingRight ? x : x - width, y: y - height, width, height };
    EventBus.Send(EventNames.MVC_CREATE_BULLET, [false, this.stats.damage, area]);
  }

  // ---- Hits and stuns

  /** An attack has hit an area. This enemy takes damage if it is in it. */
  private onBullet(isFromPlayer: boolean, damage: number, area: Box): void {
    const { m_hpBar: hpBar, m_t0: hitFlash } = this.owner;
    if (!isFromPlayer || !overlap(area, this.owner.boundsInParent())) return;
    hpBar.visible = true;
    hpBar.value -= damage;
    hitFlash.play();
    showHpChange(hpBar, damage, 'dealt', this.player);
    EventBus.Send(DuVuEvents.MVC_DUVU_STRUCK);
    if (hpBar.value <= 0) this.die();
    else this.reactToHit();
  }

  private reactToHit(): void {
    if (this.currentAction !== DuVuEnemyAct.Atk) holdPose(this.figure);
    if (this.stats.isStaggeredByHits && !this.isStunned) this.playAction(DuVuEnemyAct.BeAtk);
  }

  /** The player gets the reward as coins and as experience. `gameCoin` counts the coins of the current run. */
  protected die(): void {
    const { reward } = this.stats;
    GameData.inst.DuvuCoin += reward;
    GameData.inst.gameCoin += reward;
    this.leaveCorpse();
    EventBus.Send(EventNames.MVC_MALOADD_EXP, [reward]);
    this.owner.dispose();
  }

  /** The corpse stays where the enemy was drawn, which may differ from its position. */
  private leaveCorpse(): void {
    const { owner, figure } = this;
    owner.parent?.addChildAt(figure, 0).moveTo(owner.drawnX, owner.drawnY);
    figure.tint = 0xffffff;
    figure.playbackRate = 1;
    figure.play(DuVuEnemyAct.Die, false);
    Tween.to(figure, { alpha: 0 }, CORPSE_FADE_MS, { ease: 'quadIn', done: () => figure.dispose() });
  }

  private onStun(ms: number): void {
    this.remainingStunMs = ms;
    this.figure.tint = STUN_TINT;
  }

  /** A stunned enemy stands still, but finishes an attack that has already started. */
  private updateStun(ms: number): void {
    this.remainingStunMs -= ms;
    this.setSpeed(0, 0);
    const isStunOver = !this.isStunned;
    this.figure.playbackRate = isStunOver || this.currentAction ? 1 : 0;
    if (isStunOver) this.figure.tint = 0xffffff;
  }
}
