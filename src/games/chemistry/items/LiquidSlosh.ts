import { clamp, Script } from '#engine';
import type { TubeFilling } from '../ui/GameChemistry.gen.ts';

/** Degrees of tilt for each pixel that the tube moves in a step. */
const TILT_DEGREES_PER_PX = 0.28;
const MAX_TILT_DEGREES = 13;
/** Pulls a tilted surface back to level. The pull grows with the tilt. */
const SPRING_STRENGTH = 0.09;
const TILT_SPEED_KEPT_PER_STEP = 0.9;
/** The surface stops swinging below this tilt. */
const MIN_TILT_DEGREES = 0.05;

/** Tilts the surface of a liquid while its tube is moved, and lets it swing until it is level again. */
export class LiquidSlosh extends Script<TubeFilling> {
  private lastTubeX = 0;
  private tilt = 0;
  private tiltSpeed = 0;

  override awake(): void {
    this.lastTubeX = this.tubeX;
  }

  private get tubeX(): number {
    return this.owner.parent?.x ?? 0;
  }

  /** The surface swings when the tube has moved, and until it is level again. */
  override update(): void {
    const dx = this.tubeX - this.lastTubeX;
    this.lastTubeX += dx;
    if (!dx && !this.tilt && !this.tiltSpeed) return;
    this.swing(dx);
    this.owner.m_mask.angle = this.tilt;
    this.owner.m_surface.angle = this.tilt;
  }

  /** Continues the swing of the surface after the tube has moved by `dx` pixels. */
  private swing(dx: number): void {
    const push = dx * TILT_DEGREES_PER_PX;
    const pullBack = this.tilt * SPRING_STRENGTH;
    this.tiltSpeed = (this.tiltSpeed + push - pullBack) * TILT_SPEED_KEPT_PER_STEP;
    this.tilt = clamp(this.tilt + this.tiltSpeed, -MAX_TILT_DEGREES, MAX_TILT_DEGREES);
    const isNearlyLevel =
      Math.abs(this.tilt) < MIN_TILT_DEGREES && Math.abs(this.tiltSpeed) < MIN_TILT_DEGREES;
    if (!isNearlyLevel) return;
    this.tilt = 0;
    this.tiltSpeed = 0;
  }
}
