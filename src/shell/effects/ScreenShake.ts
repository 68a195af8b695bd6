import type { DisplayObject } from '#engine';

/** How far the heaviest blow shakes the ground, and what is left of it after each step. */
const MOST_PX = 16;
const FADES = 0.82;

/** The ground trembles under a heavy blow. */
export class ScreenShake {
  private force = 0;
  private step = 0;

  begin(force: number): void {
    this.force = Math.max(this.force, Math.min(1, force) * MOST_PX);
  }

  /** After the camera has put a map in its place: what lies beyond its left and upper edge is seen no farther. */
  shake(map: DisplayObject): void {
    if (this.force < 0.5) return;
    this.force *= FADES;
    this.step++;
    map.moveTo(
      Math.min(Math.max(0, map.x), map.x + this.force * Math.sin(this.step * 2.4)),
      Math.min(Math.max(0, map.y), map.y + this.force * Math.cos(this.step * 1.9)),
    );
  }
}
