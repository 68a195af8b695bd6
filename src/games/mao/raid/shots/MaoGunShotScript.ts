import { TableMgr } from '#core/TableMgr';
import type { Point } from '#engine';
import { GunType, GunTypeEffectScale } from '../../goods/guns.ts';
import type { BulletShoot } from '../../ui/DovaVev.gen.ts';
import type { Target } from '../actors/Target.ts';
import { ShotBeam } from './ShotBeam.ts';

/** Added to the scale of the beam for the flashes at both ends. */
const FLASH_EXTRA_SCALE = 0.3;
const DEFAULT_SHOT_SCALE = [0.5, 0.5] as const;

/** A gunshot. Its size and colour depend on the type of the gun. */
export class MaoGunShotScript extends ShotBeam<BulletShoot> {
  protected readonly msPerPx = 0.5;

  constructor(
    damage: number,
    private readonly gunId: number,
    target: Target | null,
    muzzle: Point,
    degrees: number,
  ) {
    super(damage, target, muzzle, degrees);
  }

  override awake(): void {
    const gunType = TableMgr.inst.sys_MaoGun.getData(this.gunId)?.GunType ?? GunType.Gun_tj;
    this.owner.m_type.selectedPage = gunType === GunType.Gun_sd ? 'shot' : 'bullet';
    this.setThickness(GunTypeEffectScale[gunType] ?? DEFAULT_SHOT_SCALE);
    super.awake();
  }

  /** The beam changes only its height, because its width is the length of the shot. */
  private setThickness([scaleX, scaleY]: readonly [x: number, y: number]): void {
    const { m_bt0: startFlash, m_bt1: beam, m_bt2: endFlash } = this.owner;
    beam.scaleY = scaleY;
    for (const flash of [startFlash, endFlash])
      flash.scale.set(scaleX + FLASH_EXTRA_SCALE, scaleY + FLASH_EXTRA_SCALE);
  }
}
