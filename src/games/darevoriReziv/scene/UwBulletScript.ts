import type { Rectangle } from '#engine';
import { Point, Script } from '#engine';
import { GRAVITY } from '#shell/map/fall';
import type { UwCamp } from '../kinds.ts';
import { SPEED_BULLET } from '../kinds.ts';
import type { BulletLabel } from '../ui/GameDarevoriReziv.gen.ts';

/**
 * The area that an attack hits. The area of a melee attack exists for one step. That of a ranged attack is a
 * projectile, which slowly sinks while it flies.
 */
export class UwBulletScript extends Script<BulletLabel> {
  private readonly m_speed = new Point();

  constructor(
    readonly Atk: number,
    /** Whether this is a projectile. */
    readonly IsMove: boolean,
    private readonly m_dir: number,
    readonly camp: UwCamp,
  ) {
    super();
    if (IsMove) this.m_speed.set(SPEED_BULLET, 4 * GRAVITY);
  }

  override update(): void {
    this.owner.x += this.m_dir * this.m_speed.x;
    this.owner.y += this.m_speed.y;
  }

  getRect(): Rectangle {
    return this.owner.boundsInParent();
  }
}
