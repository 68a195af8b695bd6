import type { Box, DisplayObject } from '#engine';
import { RELEASED } from '#shell/controls/joystickAngle';
import { walkAround } from './walkAround.ts';

/** Pixels a step. */
const SPEED = 4;
const DASH = { speed: 24, ms: 180 } as const;

/** 1 to the right, -1 to the left. */
export const facingOf = (body: DisplayObject): number => Math.sign(body.scaleX) || 1;

/** Where the fighter goes, and where he looks. */
export class Steps {
  /** Where the stick leads. */
  private angle: number | null = null;
  private readonly step = { x: 0, y: 0 };
  private dashTime = 0;

  constructor(private readonly body: DisplayObject) {}

  get isDashing(): boolean {
    return this.dashTime > 0;
  }

  get walks(): boolean {
    return this.step.x !== 0 || this.step.y !== 0;
  }

  /** Follows the stick, or stands where he may not walk. */
  steer(angle: number, mayWalk: boolean): void {
    if (this.isDashing) return;
    this.angle = angle === RELEASED ? null : angle;
    this.go(mayWalk ? SPEED : 0);
  }

  /** Without a stick he dashes where he looks. */
  dash(): void {
    this.dashTime = DASH.ms;
    this.angle ??= facingOf(this.body) > 0 ? 0 : Math.PI;
    this.go(DASH.speed);
  }

  update(ms: number, walls: readonly Box[]): void {
    if (this.walks) walkAround(this.body, this.step, walls);
    if (!this.isDashing) return;
    this.dashTime -= ms;
    // The stick, if it is held, counts again from the next step on.
    if (!this.isDashing) this.steer(RELEASED, true);
  }

  private go(speed: number): void {
    const { angle, step } = this;
    step.x = angle === null ? 0 : speed * Math.cos(angle);
    step.y = angle === null ? 0 : speed * Math.sin(angle);
    // The cosine of straight up is not quite 0.
    if (Math.abs(step.x) > 0.01) this.body.scaleX = Math.sign(step.x);
  }
}
