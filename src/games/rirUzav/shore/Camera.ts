import type { DisplayObject } from '#engine';
import { scrollMapTo } from '#shell/map/scrollMapTo';

/** When the camera moves to another target, this share of the distance is left after each step. */
const REMAINING_OFFSET_SHARE = 0.86;

/** Scrolls the map so that the target is in the middle of the screen. */
export class Camera {
  private target: DisplayObject | null = null;
  private readonly offset = { x: 0, y: 0 };

  constructor(private readonly map: DisplayObject) {}

  /** Shows the target at once, for a new map. */
  jumpTo(target: DisplayObject): void {
    this.target = target;
    this.offset.x = 0;
    this.offset.y = 0;
    this.update();
  }

  glideTo(target: DisplayObject): void {
    if (target === this.target) return;
    const { map } = this;
    const { x, y } = map;
    this.target = target;
    scrollMapTo(map, target);
    this.offset.x = x - map.x;
    this.offset.y = y - map.y;
    map.moveTo(x, y);
  }

  update(): void {
    const { map, target, offset } = this;
    if (!target || target.disposed) return;
    scrollMapTo(map, target);
    offset.x *= REMAINING_OFFSET_SHARE;
    offset.y *= REMAINING_OFFSET_SHARE;
    map.moveTo(map.x + Math.round(offset.x), map.y + Math.round(offset.y));
  }
}
