import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { RELEASED } from '#shell/controls/joystickAngle';
import { findNearest } from '#shell/map/findNearest';
import type { HeroView } from '../actors/HeroView.ts';
import type { MaoPlayerScript } from '../actors/MaoPlayerScript.ts';
import type { Target } from '../actors/Target.ts';

/** Used until the cat has a gun, which brings its own range. */
const DEFAULT_AIM_RANGE_PX = 700;

/** Points the cat's gun at the nearest enemy in range, or else in the direction of the joystick. */
export class Aim extends Script<HeroView> {
  /** The nearest enemy in range. */
  m_aimEnemy: Target | null = null;
  aimRange = DEFAULT_AIM_RANGE_PX;

  constructor(
    private readonly player: MaoPlayerScript,
    private readonly m_enemyList: readonly Target[],
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
  }

  override update(): void {
    if (this.player.isDown) return;
    this.m_aimEnemy = this.getEnemy();
    if (this.m_aimEnemy) this.aimAt(this.m_aimEnemy);
  }

  private aimAt({ Comp: enemy }: Target): void {
    const { owner } = this;
    const angle = Utils.GetAngle(enemy.drawnX, enemy.drawnY, owner.x, owner.y);
    owner.m_gun.turnTo(angle);
    // With a melee weapon, the cat keeps looking in the direction of the joystick.
    if (!owner.isHoldingBlade) owner.faceAngle(angle);
  }

  /** Fires a shot at the targeted enemy, or in the direction of the gun if there is none. */
  shoot(damage: number, gunId: number): void {
    const { muzzle, angle } = this.owner.m_gun;
    EventBus.Send(EventNames.MVC_ATK_Create_Bullet, [damage, gunId, this.m_aimEnemy, muzzle, angle]);
  }

  private getEnemy(): Target | null {
    return findNearest(this.m_enemyList, ({ Comp }) => Comp, this.owner, this.aimRange);
  }

  /** The joystick turns the gun only while no enemy is in range. */
  private onJoystickMove(angle: number): void {
    if (angle === RELEASED || this.m_aimEnemy || this.player.isDown) return;
    this.owner.m_gun.turnTo(angle);
  }
}
