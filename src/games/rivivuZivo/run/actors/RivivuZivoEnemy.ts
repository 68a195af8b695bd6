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
  MELEE_HIT_RANGE,
  SIZE_OF_HELD,
} from '../../constants.ts';
import { RivivuZivoCamp } from '../../kinds.ts';
import type { Bullet, Enemy, Player } from '../../ui/GameRivivuZivo.gen.ts';
import type { Run } from '../Run.ts';
import { Course } from './Course.ts';
import { RivivuZivoBullet } from './RivivuZivoBullet.ts';
import { standing } from './standing.ts';

/** How often somebody is heard to fall, and how long all is silent after that. */
const CRY_CHANCE = 0.3;
const CRY_CD = 30_000;

const distance = (a: { x: number; y: number }, b: { x: number; y: number }) =>
  Utils.GetDistance(a.x, a.y, b.x, b.y);

/** Wanders, follows whom he sees, and strikes. */
export class RivivuZivoEnemy extends Script<Enemy> {
  /** A bullet nearer than this hits him. */
  protected readonly bulletRange: number = 30;
  private readonly course = new Course();
  private m_lastAtkTime = 0;
  private m_hitSoundTime = 0;

  constructor(
    /** By which his blows are known. */
    readonly m_index: number,
    private readonly run: Run,
    private readonly hp: number,
    private readonly m_atk: number,
  ) {
    super();
  }

  override awake(): void {
    const { m_hpBar, m_tx, m_skin } = this.owner;
    m_hpBar.max = this.hp;
    m_hpBar.value = this.hp;
    m_tx.selectedIndex = Utils.MakeRandomInt(m_tx.pages.length);
    this.owner.addScript(new WalkAnimation([m_skin], standing));
    EventBus.On(EventNames.MVC_RivivuZivo_PLAYER_ATTACK, this, this.onRivivuZivoBeAttack);
  }

  /** Whoever falls neither walks nor strikes any more. */
  override update(ms: number): void {
    if (this.isDown) return;
    this.m_hitSoundTime -= ms;
    this.m_lastAtkTime -= ms;
    this.checkPlayer(ms);
    const { step } = this.course;
    walk(this.owner, step.x, step.y, this.run.map.walls, pointBoxAt(this.owner));
    this.owner.zIndex = zIndexAt(this.owner.drawnY);
    this.checkBullet();
    if (step.x !== 0) this.face(Math.sign(step.x));
  }

  private checkPlayer(ms: number): void {
    if (!this.course.isDone(ms)) return;
    const { target, far } = this.nearestPlayer;
    this.owner.m_mood.selectedPage = far > ENEMY_SIGHT_RANGE ? 'calm' : 'roused';
    if (far > ENEMY_SIGHT_RANGE) {
      this.course.wander();
    } else if (far > ENEMY_ATTACK_RANGE) {
      this.course.turn(Utils.GetAngle(target.x, target.y, this.owner.x, this.owner.y));
    } else {
      this.course.stand();
      this.onRivivuZivoAttack(target);
    }
  }

  /** Of two who are equally far away, the second. */
  private get nearestPlayer(): { readonly target: Player; readonly far: number } {
    return this.run.players
      .map((target) => ({ target, far: distance(target, this.owner) }))
      .reduce((a, b) => (a.far < b.far ? a : b));
  }

  private onRivivuZivoAttack(target: Player): void {
    if (this.m_lastAtkTime > 0) return;
    this.m_lastAtkTime = ENEMY_ATTACK_CD;
    this.face(Math.sign(target.x - this.owner.x) || 1);
    const { m_qAtk, m_qAtkLeft, m_qtwp } = this.owner;
    (m_qtwp.scaleX < 0 ? m_qAtkLeft : m_qAtk).play();
    EventBus.Send(EventNames.MVC_RivivuZivo_ENEMY_ATTACK, [
      this.m_atk,
      this.run.players.indexOf(target),
      this.m_index,
    ]);
  }

  private face(side: number): void {
    this.owner.m_qtwp.scaleX = side * SIZE_OF_HELD;
    this.owner.m_skin.scaleX = side;
  }

  // ---- Being hit

  /** The damage; where two play, behind the role that strikes. */
  private onRivivuZivoBeAttack(first: number, second?: number): void {
    const [role, damage] = second === undefined ? [0, first] : [first, second];
    const striker = this.run.players[role];
    if (this.isDown || !striker || distance(striker, this.owner) >= MELEE_HIT_RANGE) return;
    this.lose(damage);
  }

  private checkBullet(): void {
    const bullet = this.run.bullets.find((bullet) => this.isHitBy(bullet));
    const shot = bullet?.getScript(RivivuZivoBullet);
    if (!shot) return;
    this.lose(shot.Atk);
    EventBus.Send(EventNames.MVC_RivivuZivo_BULLET_DESTROY, [shot.owner]);
  }

  private isHitBy(bullet: Bullet): boolean {
    return (
      distance(bullet, this.owner) < this.bulletRange &&
      bullet.getScript(RivivuZivoBullet)?.Camp !== RivivuZivoCamp.Enemy
    );
  }

  /** Hit points live in the bar, below 0 too. */
  protected get isDown(): boolean {
    return this.owner.m_hpBar.value <= 0;
  }

  protected lose(damage: number): void {
    const { x, y, m_hpBar } = this.owner;
    m_hpBar.value -= damage;
    EventBus.Send(EventNames.MVC_RivivuZivo_SHOW_HURT, [x, y, damage, this.owner]);
    if (this.isDown) this.fall();
  }

  protected fall(): void {
    this.cry();
    this.leave();
  }

  protected cry(): void {
    if (this.m_hitSoundTime > 0 || Math.random() >= CRY_CHANCE) return;
    this.m_hitSoundTime = CRY_CD;
    SoundMgr.instance.playSound('RivivuZivo/death');
  }

  protected leave(): void {
    const { owner } = this;
    EventBus.Send(EventNames.MVC_RivivuZivo_SHOW_DEATH, [owner.x, owner.y]);
    EventBus.Send(EventNames.MVC_RivivuZivo_DESTROY_ENEMY, [owner]);
    // Away from whoever has struck him.
    const isPushedLeft = this.nearestPlayer.target.x > owner.x;
    (isPushedLeft ? owner.m_dropLeft : owner.m_drop).play({ done: () => owner.dispose() });
  }
}
