import { TableMgr } from '#core/TableMgr';
import type { Point } from '#engine';
import { GunType, GunTypeEffectScale } from '../../goods/guns.ts';
import type { BulletShoot } from '../../ui/DovaVev.gen.ts';
import type { Target } from '../actors/Target.ts';
import { ShotBeam } from './ShotBeam.ts';

/** Flashes are larger than that. */
const FLASH = 0.3;

/** The shot of a gun, which looks like its kind. */
export class MaoGunShotScript extends ShotBeam<BulletShoot> {
  protected readonly msPerPx = 0.5;

  constructor(
    damage: number,
    private readonly gunId: number,
    target: Target | null,
    start: Point,
    degrees: number,
  ) {
    super(damage, target, start, degrees);
  }

  override awake(): void {
    const { m_type, m_bt0, m_bt1, m_bt2 } = this.owner;
    const type = TableMgr.inst.sys_MaoGun.getData(this.gunId)?.GunType ?? GunType.Gun_tj;
    m_type.selectedIndex = type === GunType.Gun_sd ? 1 : 0;
    const [x, y] = GunTypeEffectScale[type] ?? [0.5, 0.5];
    for (const flash of [m_bt0, m_bt2]) flash.scale.set(x + FLASH, y + FLASH);
    // The beam itself is as long as its way.
    m_bt1.scaleY = y;
    super.awake();
  }
}
