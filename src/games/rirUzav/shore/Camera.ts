import type { DisplayObject } from '#engine';
import { stage, within } from '#engine';
import { follow } from '#shell/map/follow';

/** Of the way to somebody new, this part is left after each step. */
const SWINGS = 0.86;
/** So far from the left edge of the screen the angler is seen whole, with his rod. */
const ANGLER_X = 170;
/** For him the fish may be so many pixels beside the middle. */
const MOST_ASIDE = 140;

/**
 * Keeps somebody on the map in the middle of the screen, and swings over when that is somebody else. Whoever pulls at a
 * fish stays in sight, unless it is far out.
 */
export class Camera {
  private angler: DisplayObject | null = null;
  private target: DisplayObject | null = null;
  private readonly behind = { x: 0, y: 0 };

  constructor(private readonly map: DisplayObject) {}

  /** At once: nobody has seen this map before. */
  begin(target: DisplayObject): void {
    this.angler = target;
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
    this.aim(target);
    this.behind.x = x - map.x;
    this.behind.y = y - map.y;
    map.moveTo(x, y);
  }

  update(): void {
    const { map, target, behind } = this;
    if (!target || target.disposed) return;
    this.aim(target);
    behind.x *= SWINGS;
    behind.y *= SWINGS;
    map.moveTo(map.x + Math.round(behind.x), map.y + Math.round(behind.y));
  }

  private aim(target: DisplayObject): void {
    const { map, angler } = this;
    follow(map, target);
    if (angler && target !== angler) map.x += within(ANGLER_X - angler.middleIn(stage).x, 0, MOST_ASIDE);
  }
}
