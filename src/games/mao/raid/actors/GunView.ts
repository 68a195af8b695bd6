import type { Point } from '#engine';
import { stage } from '#engine';
import { gunComp } from '../../ui/DovaVev.gen.ts';

const DEGREES_PER_RADIAN = 180 / Math.PI;

/**
 * A gun in a fighter's hands, which turns around its grip. It is mirrored when it points to the left, so it is never
 * upside down.
 */
export class GunView extends gunComp {
  /** Takes an angle in radians. */
  turnTo(angle: number): void {
    this.angle = angle * DEGREES_PER_RADIAN;
    this.scaleY = Math.cos(angle) < 0 ? -this.scaleX : this.scaleX;
  }

  /** Plays the recoil and the muzzle flash. */
  playShotAnimation(): void {
    this.m_t0.play();
  }

  /** Where shots start, in coordinates of the stage. */
  get muzzle(): Point {
    return this.m_pt.convertPointTo(stage, { x: 0, y: 0 });
  }
}
