import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGun } from '#core/rows/dav';
import { Utils } from '#core/Utils';
import { gameClock, stage, Tween } from '#engine';
import { Foe } from './Foe.ts';
import type { MaoPlayerScript } from './MaoPlayerScript.ts';
import type { SoldierView } from './SoldierView.ts';
import { isInSight } from './Target.ts';

const WANDERERS = 0.8;
/** Around the place where he began. */
const WANDER_PX = 200;
/** Soldiers shoot so much slower than their guns could. */
const SLOWNESS = 8;

/** A soldier: wanders about, and stands to fire at a cat that comes near. */
export class MaoEnemyScript extends Foe<SoldierView> {
  private m_gunShootData!: MaoGun;
  private readonly m_birthPoint = { x: 0, y: 0 };
  private readonly m_canMove = Math.random() < WANDERERS;
  private m_bulletNum = 0;
  private m_shootTime = Number.NEGATIVE_INFINITY;

  constructor(player: MaoPlayerScript) {
    super(player, [200, 500]);
  }

  override awake(): void {
    super.awake();
    const { owner } = this;
    this.m_birthPoint.x = owner.x;
    this.m_birthPoint.y = owner.y;
    this.m_gunShootData = owner.takeGun();
    this.reload();
  }

  protected fight(): void {
    if (this.inAtkRange()) {
      this.stop();
      this.aim();
      this.createBullet();
    } else if (this.m_canMove && !Tween.isMoving(this.owner)) {
      this.wander();
    }
  }

  /** From one place to the next, also when nobody fights any more. */
  private wander(): void {
    this.owner.stroll(this.m_birthPoint, WANDER_PX, 'sineInOut', () => this.wander());
  }

  /** Whoever was hit looks twice as far. */
  private inAtkRange(): boolean {
    const { m_hpBar } = this.owner;
    const sight = this.m_gunShootData.AimRange / (m_hpBar.value < m_hpBar.max ? 1 : 2);
    return this.distance <= sight && isInSight(stage, this);
  }

  private stop(): void {
    this.owner.walks = false;
    Tween.stop(this.owner);
  }

  private aim(): void {
    const { owner, m_playerShootSc: player } = this;
    owner.face(player.X - owner.drawnX);
    owner.m_gun.point(Utils.GetAngle(player.X, player.Y, owner.drawnX, owner.drawnY));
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
}
