import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGun } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { gameClock, stage, Tween } from '#engine';
import { pictureOf } from '../../goods/goods.ts';
import { Foe } from './Foe.ts';
import type { MaoPlayerScript } from './MaoPlayerScript.ts';
import type { SoldierView } from './SoldierView.ts';
import { isInSight } from './Target.ts';

/** The first rows of the guns are those that shoot. */
const SHOOTING_GUNS = 290;
const WANDERERS = 0.8;
/** Around the place where he began. */
const WANDER_PX = 200;
const MS_PER_PX = 10;
/** Soldiers shoot so much slower than their guns could. */
const SLOWNESS = 8;

/** A soldier: wanders about, and stands to fire at a cat that comes near. */
export class MaoEnemyScript extends Foe<SoldierView> {
  private readonly m_gunShootData: MaoGun;
  private readonly m_birthPoint = { x: 0, y: 0 };
  private readonly m_canMove = Math.random() < WANDERERS;
  private m_moveing = false;
  private m_bulletNum: number;
  private m_shootTime = Number.NEGATIVE_INFINITY;
  private givesUp = false;

  constructor(player: MaoPlayerScript) {
    super(player, [200, 500]);
    this.m_gunShootData = TableMgr.inst.sys_MaoGun.getArr()[Utils.MakeRandomInt(SHOOTING_GUNS)]!;
    this.m_bulletNum = this.m_gunShootData.Magazine;
  }

  override awake(): void {
    super.awake();
    const { owner } = this;
    this.m_birthPoint.x = owner.x;
    this.m_birthPoint.y = owner.y;
    owner.m_gun.icon = pictureOf(this.m_gunShootData.Icon);
    EventBus.On(EventNames.MVC_GAME_FELIFE, this, this.onRelife);
  }

  override update(): void {
    if (this.givesUp) return;
    if (this.inAtkRange()) {
      this.stop();
      this.aim();
      this.createBullet();
    } else if (this.m_canMove && !this.m_moveing) this.walk();
  }

  /** Whoever was hit looks twice as far. */
  private inAtkRange(): boolean {
    const { m_hpBar } = this.owner;
    const sight = this.m_gunShootData.AimRange / (m_hpBar.value < m_hpBar.max ? 1 : 2);
    return this.distance <= sight && isInSight(stage, this);
  }

  // ---- Walking

  private walk(): void {
    this.m_moveing = true;
    const { owner, m_birthPoint } = this;
    const near = (from: number) => Utils.MakeRandomInt(from + WANDER_PX + 1, from - WANDER_PX);
    const goal = { x: near(m_birthPoint.x), y: near(m_birthPoint.y) };
    const ms = Utils.GetDistance(goal.x, goal.y, owner.x, owner.y) * MS_PER_PX;
    owner.face(goal.x - owner.x);
    owner.walks = true;
    Tween.to(owner, goal, ms, {
      ease: 'sineInOut',
      done: () => {
        this.m_moveing = false;
      },
    });
  }

  private stop(): void {
    this.m_moveing = false;
    this.owner.walks = false;
    Tween.stop(this.owner);
  }

  // ---- Shooting

  private aim(): void {
    const { X, Y } = this.m_playerShootSc;
    this.owner.face(X - this.X);
    this.owner.m_gun.point(Utils.GetAngle(X, Y, this.X, this.Y));
  }

  private createBullet(): void {
    const { ID, Atk, ShootInterval, ReloadTime } = this.m_gunShootData;
    const isOver = gameClock.now - this.m_shootTime >= ShootInterval * 1000 * SLOWNESS;
    if (!isOver || this.m_bulletNum <= 0) return;
    const { m_gun } = this.owner;
    m_gun.m_t0.play();
    this.m_shootTime = gameClock.now;
    this.m_bulletNum--;
    if (this.m_bulletNum <= 0) gameClock.once(ReloadTime * 1000, this, this.reload);
    EventBus.Send(EventNames.MVC_ATK_Create_Bullet, [Atk, ID, this.m_playerShootSc, m_gun.muzzle]);
  }

  private reload(): void {
    this.m_bulletNum = this.m_gunShootData.Magazine;
  }

  /** Nobody fires at a cat that has given up. */
  private onRelife(revived: boolean): void {
    if (!revived) this.givesUp = true;
  }
}
