import { clamp, Script } from '#engine';
import type { TubeFilling } from '../ui/GameChemistry.gen.ts';

/** Degrees for each pixel of a step, and the steepest slope. */
const PUSH = 0.28;
const STEEPEST = 13;
const SPRING = 0.09;
const KEPT = 0.9;
const REST = 0.05;

/** A liquid that is carried lags behind, swings, and comes to rest level. */
export class Slosh extends Script<TubeFilling> {
  private x = 0;
  private slope = 0;
  private speed = 0;

  override awake(): void {
    this.x = this.place;
  }

  private get place(): number {
    return this.owner.parent?.x ?? 0;
  }

  override update(): void {
    const by = this.place - this.x;
    this.x += by;
    if (!by && !this.slope && !this.speed) return;
    this.speed = (this.speed + by * PUSH - this.slope * SPRING) * KEPT;
    this.slope = clamp(this.slope + this.speed, -STEEPEST, STEEPEST);
    if (Math.abs(this.slope) < REST && Math.abs(this.speed) < REST) {
      this.slope = 0;
      this.speed = 0;
    }
    this.owner.m_mask.angle = this.slope;
    this.owner.m_surface.angle = this.slope;
  }
}
