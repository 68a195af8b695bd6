import type { DisplayObject } from '#engine';

/** How far the heaviest blow shakes the ground, and what is left of it after each step. */
const MAX_SHAKE_PX = 16;
const FORCE_LEFT_PER_STEP = 0.82;

/** The ground trembles under a heavy blow. */
export class ScreenShake {
  private forcePx = 0;
  private step = 0;

  begin(relativeForce: number): void {
    this.forcePx = Math.max(this.forcePx, Math.min(1, relativeForce) * MAX_SHAKE_PX);
  }

  /** After the camera has put a map in its place: what lies beyond its left and upper edge is seen no farther. */
  shake(map: DisplayObject): void {
    if (this.forcePx < 0.5) return;
    this.forcePx *= FORCE_LEFT_PER_STEP;
    this.step++;
    map.moveTo(
      Math.min(Math.max(0, map.x), map.x + this.forcePx * Math.sin(this.step * 2.4)),
      Math.min(Math.max(0, map.y), map.y + this.forcePx * Math.cos(this.step * 1.9)),
    );
  }
}
