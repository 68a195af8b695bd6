import type { Point } from '#engine';
import { stage } from '#engine';
import { gunComp } from '../../ui/DovaVev.gen.ts';

const TURN = 180 / Math.PI;

/** A gun in somebody's hands, held by its grip. It never lies upside down. */
export class GunView extends gunComp {
  /** Turns to an angle in radians. */
  point(angle: number): void {
    this.angle = angle * TURN;
    this.scaleY = Math.cos(angle) < 0 ? -this.scaleX : this.scaleX;
  }

  /** Where shots leave it, on the stage. */
  get muzzle(): Point {
    return this.m_pt.convertPointTo(stage, { x: 0, y: 0 });
  }
}
