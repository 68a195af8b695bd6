import type { DisplayObject } from '#engine';

/** Offset at the strongest impact, and the share of it that remains after each step. */
const MAX_SHAKE_PX = 16;
const FORCE_LEFT_PER_STEP = 0.82;

/** Shakes the map after a heavy hit. */
export class ScreenShake {
  private forcePx = 0;
  private step = 0;

  begin(relativeForce: number): void {
    this.forcePx = Math.max(this.forcePx, Math.min(1, relativeForce) * MAX_SHAKE_PX);
  }

  /**
   * Call this in every step, after the map has been scrolled. It never shows more of the area beyond the map's left and
   * upper edge.
   */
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
