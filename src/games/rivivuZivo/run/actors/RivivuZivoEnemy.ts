import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { pointBoxAt } from '#shell/map/boxes';
import { WalkAnimation } from '#shell/map/WalkAnimation';
import { walk } from '#shell/map/walk';
import { zIndexAt } from '#shell/map/zIndexAt';
import {
  ENEMY_ATTACK_CD,
  ENEMY_ATTACK_RANGE,
  ENEMY_SIGHT_RANGE,
  HELD_ITEM_SCALE,
  MELEE_HIT_RANGE,
} from '../../constants.ts';
import { RivivuZivoCamp } from '../../kinds.ts';
import type { Bullet, Enemy, Player } from '../../ui/GameRivivuZivo.gen.ts';
import type { Run } from '../Run.ts';
import { personPicture } from './personPicture.ts';
import { RivivuZivoBullet } from './RivivuZivoBullet.ts';
import { WalkDirection } from './WalkDirection.ts';

/** Chance that an enemy cries out, and the time until it can do so again. */
const ENEMY_CRY_CHANCE = 0.3;
const ENEMY_CRY_COOLDOWN_MS = 30_000;

const distanceBetween = (a: { x: number; y: number }, b: { x: number; y: number }) =>
  Utils.GetDistance(a.x, a.y, b.x, b.y);

/** An enemy that wanders around, chases players in sight and attacks them. */
export class RivivuZivoEnemy extends Script<Enemy> {
  /** A bullet hits the enemy within this distance. */
  protected readonly bulletHitRangePx: number = 30;
  private readonly walkDirection = new WalkDirection();
  /** Time until the next attack is possible. */
  private m_lastAtkTime = 0;
  /** Time until the enemy can cry out again. */
  private m_hitSoundTime = 0;

  constructor(
    /** Identifies the enemy in attack events. */
    readonly m_index: number,
    private readonly run: Run,
    private readonly maxHp: number,
    private readonly m_atk: number,
  ) {
    super();
  }

  override awake(): void {
    const { m_hpBar, m_tx: look, m_skin } = this.owner;
    m_hpBar.max = this.maxHp;
    m_hpBar.value = this.maxHp;
    look.selectedIndex = Utils.MakeRandomInt(look.pages.length);
    this.owner.addScript(new WalkAnimation([m_skin], personPicture));
    EventBus.On(EventNames.MVC_RivivuZivo_PLAYER_ATTACK, this, this.onRivivuZivoBeAttack);
  }

  /** A wandering enemy only looks for players when it turns. */
  override update(ms: number): void {
    if (this.isDead) return;
    this.m_hitSoundTime -= ms;
    this.m_lastAtkTime -= ms;
    this.walkDirection.countDownToTurn(ms);
    if (this.walkDirection.isTurnDue) this.checkPlayer();
    this.walkOneStep();
    this.checkBullet();
    const { x: dx } = this.walkDirection.pxPerStep;
    if (dx !== 0) this.turnTowards(dx);
  }

  private walkOneStep(): void {
    const { x: stepX, y: stepY } = this.walkDirection.pxPerStep;
    const feet = pointBoxAt(this.owner);
    walk(this.owner, stepX, stepY, this.run.map.walls, feet);
    this.owner.zIndex = zIndexAt(this.owner.drawnY);
  }

  /** Attacks a player in range, follows one in sight, or wanders around. */
  private checkPlayer(): void {
    const { target, distance } = this.nearestPlayer;
    const canSeePlayer = distance <= ENEMY_SIGHT_RANGE;
    this.owner.m_mood.selectedPage = canSeePlayer ? 'roused' : 'calm';
    if (!canSeePlayer) {
      this.walkDirection.turnRandomly();
    } else if (distance > ENEMY_ATTACK_RANGE) {
      this.walkDirection.turnTo(Utils.GetAngle(target.x, target.y, this.owner.x, this.owner.y));
    } else {
      this.walkDirection.stop();
      this.onRivivuZivoAttack(target);
    }
  }

  /** If both players are equally far away, returns the second one. */
  private get nearestPlayer(): { readonly target: Player; readonly distance: number } {
    return this.run.players
      .map((target) => ({ target, distance: distanceBetween(target, this.owner) }))
      .reduce((nearest, player) => (nearest.distance < player.distance ? nearest : player));
  }

  /** Attacks a player, unless the last attack was just before. */
  private onRivivuZivoAttack(target: Player): void {
    const isCoolingDown = this.m_lastAtkTime > 0;
    if (isCoolingDown) return;
    this.m_lastAtkTime = ENEMY_ATTACK_CD;
    const { x, m_qAtk: attackRight, m_qAtkLeft: attackLeft } = this.owner;
    this.turnTowards(target.x - x);
    const attackAnimation = target.x < x ? attackLeft : attackRight;
    attackAnimation.play();
    const targetIndex = this.run.players.indexOf(target);
    EventBus.Send(EventNames.MVC_RivivuZivo_ENEMY_ATTACK, [this.m_atk, targetIndex, this.m_index]);
  }

  /** Turns the enemy and its baton to the left if `dx` is negative, otherwise to the right. */
  private turnTowards(dx: number): void {
    const { m_qtwp: baton, m_skin } = this.owner;
    const direction = dx < 0 ? -1 : 1;
    baton.scaleX = direction * HELD_ITEM_SCALE;
    m_skin.scaleX = direction;
  }

  // ---- Damage

  /** A player has attacked with fists or a melee weapon. Only with two players, the event contains the attacker. */
  private onRivivuZivoBeAttack(...payload: [damage: number] | [attackerIndex: number, damage: number]): void {
    const [attackerIndex, damage] = payload.length === 1 ? [0, payload[0]] : payload;
    const attacker = this.run.players[attackerIndex];
    if (this.isDead || !attacker) return;
    if (distanceBetween(attacker, this.owner) < MELEE_HIT_RANGE) this.takeDamage(damage);
  }

  private checkBullet(): void {
    const bullet = this.run.bullets.find((bullet) => this.isHitBy(bullet));
    const bulletScript = bullet?.getScript(RivivuZivoBullet);
    if (!bulletScript) return;
    this.takeDamage(bulletScript.Atk);
    EventBus.Send(EventNames.MVC_RivivuZivo_BULLET_DESTROY, [bulletScript.owner]);
  }

  private isHitBy(bullet: Bullet): boolean {
    return (
      distanceBetween(bullet, this.owner) < this.bulletHitRangePx &&
      bullet.getScript(RivivuZivoBullet)?.Camp !== RivivuZivoCamp.Enemy
    );
  }

  /** The progress bar stores the hit points. They can be negative. */
  protected get isDead(): boolean {
    return this.owner.m_hpBar.value <= 0;
  }

  protected takeDamage(damage: number): void {
    const { x, y, m_hpBar } = this.owner;
    m_hpBar.value -= damage;
    EventBus.Send(EventNames.MVC_RivivuZivo_SHOW_HURT, [x, y, damage, this.owner]);
    if (this.isDead) this.die();
  }

  protected die(): void {
    this.cryOut();
    this.removeFromRun();
  }

  protected cryOut(): void {
    const isCoolingDown = this.m_hitSoundTime > 0;
    if (isCoolingDown || Math.random() >= ENEMY_CRY_CHANCE) return;
    this.m_hitSoundTime = ENEMY_CRY_COOLDOWN_MS;
    SoundMgr.instance.playSound('RivivuZivo/death');
  }

  /** The enemy falls down, away from the nearest player, and disappears. */
  protected removeFromRun(): void {
    const { owner } = this;
    const { x, y, m_drop: fallRight, m_dropLeft: fallLeft } = owner;
    EventBus.Send(EventNames.MVC_RivivuZivo_SHOW_DEATH, [x, y]);
    EventBus.Send(EventNames.MVC_RivivuZivo_DESTROY_ENEMY, [owner]);
    const isPlayerOnRight = this.nearestPlayer.target.x > x;
    const fallAnimation = isPlayerOnRight ? fallLeft : fallRight;
    fallAnimation.play({ done: () => owner.dispose() });
  }
}
