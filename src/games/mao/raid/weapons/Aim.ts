import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import type { Point } from '#engine';
import { Script } from '#engine';
import { RELEASED } from '#shell/controls/joystickAngle';
import { findNearest } from '#shell/map/findNearest';
import type { HeroView } from '../actors/HeroView.ts';
import type { MaoPlayerScript } from '../actors/MaoPlayerScript.ts';
import type { Target } from '../actors/Target.ts';

/** Without a gun that sees farther or less far. */
const AIM_PX = 700;

/** Keeps the cat's gun on the nearest enemy within reach; while there is none the stick turns it. */
export class Aim extends Script<HeroView> {
  m_aimEnemy: Target | null = null;
  range = AIM_PX;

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
    const enemy = this.getEnemy();
    this.m_aimEnemy = enemy;
    const { owner } = this;
    if (!enemy) return;
    const { drawnX, drawnY } = enemy.Comp;
    const angle = Utils.GetAngle(drawnX, drawnY, owner.x, owner.y);
    owner.m_gun.point(angle);
    // A blade strikes where the stick leads.
    if (owner.m_sk.selectedPage !== 'melee') owner.face(angle);
  }

  /** Asks the shot beams for one at the aimed enemy, or along the gun. */
  shoot(damage: number, gunId: number): void {
    const { m_gun } = this.owner;
    const payload = [damage, gunId, this.m_aimEnemy, m_gun.muzzle, m_gun.angle] satisfies ShotRequest;
    EventBus.Send(EventNames.MVC_ATK_Create_Bullet, payload);
  }

  private getEnemy(): Target | null {
    return findNearest(this.m_enemyList, ({ Comp }) => Comp, this.owner, this.range);
  }

  private onJoystickMove(angle: number): void {
    if (angle !== RELEASED && !this.m_aimEnemy && !this.player.isDown) this.owner.m_gun.point(angle);
  }
}

/** The last one is missing where there surely is a target. */
export type ShotRequest = [
  damage: number,
  gunId: number,
  target: Target | null,
  muzzle: Point,
  degrees?: number,
];
