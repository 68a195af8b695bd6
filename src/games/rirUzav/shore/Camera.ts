import type { DisplayObject } from '#engine';
import { scrollMapTo } from '#shell/map/scrollMapTo';

/** When the camera moves to another target, this share of the distance is left after each step. */
const REMAINING_OFFSET_SHARE_PER_STEP = 0.86;

/** Scrolls the map so that the target is in the middle of the screen. */
export class Camera {
  private target: DisplayObject | null = null;
  /** Distance that the map still has to glide after a change of target. */
  private readonly remainingOffset = { x: 0, y: 0 };

  constructor(private readonly map: DisplayObject) {}

  /** Shows the target at once, for a new map. */
  jumpTo(target: DisplayObject): void {
    this.target = target;
    this.remainingOffset.x = 0;
    this.remainingOffset.y = 0;
    this.update();
  }

  /** Moves to another target little by little: the map stays where it is, and `update()` reduces its offset. */
  glideTo(target: DisplayObject): void {
    if (target === this.target) return;
    const { map, remainingOffset } = this;
    const { x: startX, y: startY } = map;
    this.target = target;
    // Scroll to the target only to find out how far away it is.
    scrollMapTo(map, target);
    remainingOffset.x = startX - map.x;
    remainingOffset.y = startY - map.y;
    map.moveTo(startX, startY);
  }

  /** Call this in every step. After a change of target, the map glides to the new one instead of jumping. */
  update(): void {
    const { map, target, remainingOffset } = this;
    if (!target || target.disposed) return;
    scrollMapTo(map, target);
    remainingOffset.x *= REMAINING_OFFSET_SHARE_PER_STEP;
    remainingOffset.y *= REMAINING_OFFSET_SHARE_PER_STEP;
    map.moveTo(map.x + Math.round(remainingOffset.x), map.y + Math.round(remainingOffset.y));
  }
}
