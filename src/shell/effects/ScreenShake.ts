import type { DisplayObject } from '#engine';

/** How far the strongest hit moves the map. */
const MAX_SHAKE_PX = 16;
/** Share of this distance that is left after each step. */
const SHAKE_KEPT_PER_STEP = 0.82;

/** Shakes the map after a heavy hit. */
export class ScreenShake {
  private shakePx = 0;
  private step = 0;

  begin(relativeForce: number): void {
    this.shakePx = Math.max(this.shakePx, Math.min(1, relativeForce) * MAX_SHAKE_PX);
  }

  /** Call this in every step, after the map has been scrolled. */
  shake(map: DisplayObject): void {
    // Nobody sees less than half a pixel.
    if (this.shakePx < 0.5) return;
    this.shakePx *= SHAKE_KEPT_PER_STEP;
    this.step++;
    // Different frequencies, so that the map doesn't only move along one line.
    const dx = this.shakePx * Math.sin(this.step * 2.4);
    const dy = this.shakePx * Math.cos(this.step * 1.9);
    map.moveTo(shakenPosition(map.x, dx), shakenPosition(map.y, dy));
  }
}

/** Returns the new x or y of the map. It never leaves empty space beside the map. */
function shakenPosition(position: number, distance: number): number {
  const limit = Math.max(0, position);
  return Math.min(limit, position + distance);
}
