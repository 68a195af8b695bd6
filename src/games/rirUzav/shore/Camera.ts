import type { DisplayObject } from '#engine';
import { scrollMapTo } from '#shell/map/scrollMapTo';

/** Of the way to somebody new, this part is left after each step. */
const SWINGS = 0.86;

/** Keeps somebody on the map in the middle of the screen, and swings over when that is somebody else. */
export class Camera {
  private target: DisplayObject | null = null;
  private readonly behind = { x: 0, y: 0 };

  constructor(private readonly map: DisplayObject) {}

  /** At once: nobody has seen this map before. */
  begin(target: DisplayObject): void {
    this.target = target;
    this.behind.x = 0;
    this.behind.y = 0;
    this.update();
  }

  look(target: DisplayObject): void {
    if (target === this.target) return;
    const { map } = this;
    const { x, y } = map;
    this.target = target;
    scrollMapTo(map, target);
    this.behind.x = x - map.x;
    this.behind.y = y - map.y;
    map.moveTo(x, y);
  }

  update(): void {
    const { map, target, behind } = this;
    if (!target || target.disposed) return;
    scrollMapTo(map, target);
    behind.x *= SWINGS;
    behind.y *= SWINGS;
    map.moveTo(map.x + Math.round(behind.x), map.y + Math.round(behind.y));
  }
}
