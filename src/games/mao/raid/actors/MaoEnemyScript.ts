import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGun } from '#core/rows/dav';
import { Utils } from '#core/Utils';
import { gameClock, Tween } from '#engine';
import { BaseEnemyScript } from './BaseEnemyScript.ts';
import type { MaoPlayerScript } from './MaoPlayerScript.ts';
import type { SoldierView } from './SoldierView.ts';
import { isOnScreen } from './Target.ts';

const WANDERING_SOLDIER_SHARE = 0.8;
/** Soldiers stay within this distance of their starting point, along each axis. */
const WANDER_RADIUS_PX = 200;
/** Soldiers wait this many times longer between two shots than the cat would with the same gun. */
const SOLDIER_SHOT_INTERVAL_FACTOR = 8;

/** A soldier: walks around, and stops to shoot when the cat is in range. */
export class MaoEnemyScript extends BaseEnemyScript<SoldierView> {
  /** The table row of the soldier's gun. */
  private m_gunShootData!: MaoGun;
  /** Where the soldier was created. It stays near this point. */
  private readonly m_birthPoint = { x: 0, y: 0 };
  private readonly m_canMove = Math.random() < WANDERING_SOLDIER_SHARE;
  /** Bullets left in the gun. */
  private m_bulletNum = 0;
  /** Game time of the latest shot. */
  private m_shootTime = Number.NEGATIVE_INFINITY;

  constructor(player: MaoPlayerScript) {
    super(player, [200, 500]);
  }

  override awake(): void {
    super.awake();
    const { owner } = this;
    this.m_birthPoint.x = owner.x;
    this.m_birthPoint.y = owner.y;
    this.m_gunShootData = owner.equipRandomGun();
    this.reload();
  }

  /** Shoots at the cat if it is in range. Otherwise, most soldiers walk around. */
  protected fight(): void {
    if (this.inAtkRange()) {
      this.stopWalking();
      this.aimAtPlayer();
      this.createBullet();
    } else if (this.m_canMove && !Tween.isMoving(this.owner)) {
      this.wander();
    }
  }

  /** Walks from one random point to the next, also after the raid is lost. */
  private wander(): void {
    this.owner.walkNear(this.m_birthPoint, WANDER_RADIUS_PX, 'sineInOut', () => this.wander());
  }

  /** A soldier that has been hit sees twice as far. */
  private inAtkRange(): boolean {
    const { AimRange } = this.m_gunShootData;
    const { m_hpBar } = this.owner;
    const wasHit = m_hpBar.value < m_hpBar.max;
    const sightRange = wasHit ? AimRange : AimRange / 2;
    return this.distanceToPlayer <= sightRange && isOnScreen(this);
  }

  private stopWalking(): void {
    this.owner.isWalking = false;
    Tween.stop(this.owner);
  }

  private aimAtPlayer(): void {
    const { owner, m_playerShootSc: player } = this;
    owner.faceDirection(player.X - owner.drawnX);
    owner.m_gun.turnTo(Utils.GetAngle(player.X, player.Y, owner.drawnX, owner.drawnY));
  }

  /** Shoots at the cat if the soldier's gun is ready. */
  private createBullet(): void {
    const { ID, Atk, ShootInterval } = this.m_gunShootData;
    const { m_playerShootSc: player } = this;
    const intervalMs = ShootInterval * 1000 * SOLDIER_SHOT_INTERVAL_FACTOR;
    const isReady = this.m_bulletNum > 0 && gameClock.now - this.m_shootTime >= intervalMs;
    if (!isReady) return;
    const { m_gun } = this.owner;
    m_gun.playShotAnimation();
    this.m_shootTime = gameClock.now;
    this.useBullet();
    EventBus.Send(EventNames.MVC_ATK_Create_Bullet, [Atk, ID, player, m_gun.muzzle]);
  }

  private useBullet(): void {
    this.m_bulletNum--;
    if (this.m_bulletNum <= 0) gameClock.once(this.m_gunShootData.ReloadTime * 1000, this, this.reload);
  }

  private reload(): void {
    this.m_bulletNum = this.m_gunShootData.Magazine;
  }
}
