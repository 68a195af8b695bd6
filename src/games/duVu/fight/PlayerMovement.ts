import type { Box, DisplayObject } from '#engine';
import { RELEASED } from '#shell/controls/joystickAngle';
import { walkAroundCorners } from './walkAroundCorners.ts';

const WALK_PX_PER_STEP = 4;
const DASH = { pxPerStep: 24, durationMs: 180 } as const;

/** Returns 1 if the object faces right, -1 if it faces left. */
export const facingOf = (body: DisplayObject): number => Math.sign(body.scaleX) || 1;

/** Moves the player and turns them in the direction of movement. */
export class PlayerMovement {
  /** Direction of the joystick or of a dash, in radians; null if the joystick is released. */
  private angle: number | null = null;
  private readonly velocity = { x: 0, y: 0 };
  private remainingDashMs = 0;

  constructor(private readonly body: DisplayObject) {}

  get isDashing(): boolean {
    return this.remainingDashMs > 0;
  }

  get isWalking(): boolean {
    return this.velocity.x !== 0 || this.velocity.y !== 0;
  }

  /** Follows the joystick, or stops the player if they can't walk at the moment. */
  steer(angle: number, canWalk: boolean): void {
    if (this.isDashing) return;
    this.angle = angle === RELEASED ? null : angle;
    this.setSpeed(canWalk ? WALK_PX_PER_STEP : 0);
  }

  /** Dashes in the direction of the joystick, or straight ahead if it is released. */
  dash(): void {
    this.remainingDashMs = DASH.durationMs;
    this.angle ??= facingOf(this.body) > 0 ? 0 : Math.PI;
    this.setSpeed(DASH.pxPerStep);
  }

  update(ms: number, walls: readonly Box[]): void {
    if (this.isWalking) walkAroundCorners(this.body, this.velocity, walls);
    if (!this.isDashing) return;
    this.remainingDashMs -= ms;
    // If the joystick is still held, it steers the player again from the next step on.
    if (!this.isDashing) this.steer(RELEASED, true);
  }

  private setSpeed(speed: number): void {
    const { angle, velocity } = this;
    velocity.x = angle === null ? 0 : speed * Math.cos(angle);
    velocity.y = angle === null ? 0 : speed * Math.sin(angle);
    // The cosine of "straight up" is not exactly 0.
    if (Math.abs(velocity.x) > 0.01) this.body.scaleX = Math.sign(velocity.x);
  }
}
