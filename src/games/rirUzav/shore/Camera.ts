import type { DisplayObject } from '#engine';
import { stage, within } from '#engine';
import { follow } from '#shell/map/follow';

/** Of the way to somebody new, this part is left after each step. */
const SWINGS = 0.86;
/** So far from the left edge of the screen the angler is seen whole, with his rod. */
const ANGLER_X = 170;
/** For him the fish may be so many pixels beside the middle. */
const MOST_ASIDE = 140;

/** From its mouth on, with the numbers beside it, a fish takes so much room. */
const FISH_ROOM = 470;

/**
 * Keeps somebody on the map in the middle of the screen, and swings over when that is somebody else. Whoever pulls at a
 * fish stays in sight, unless it is far out; and so does what is on his line.
 */
export class Camera {
  private angler: DisplayObject | null = null;
  private target: DisplayObject | null = null;
  private fish: DisplayObject | null = null;
  /** So far the map lies to the left of where the angler is in the middle: for a fish beyond the edge of the screen. */
  private aside = 0;
  private readonly behind = { x: 0, y: 0 };

  constructor(private readonly map: DisplayObject) {}

  /** At once: nobody has seen this map before. */
  begin(target: DisplayObject): void {
    this.angler = target;
    this.target = target;
    this.fish = null;
    this.aside = 0;
    this.behind.x = 0;
    this.behind.y = 0;
    this.update();
  }

  /** `fish` is what is on the line from now on. */
  look(target: DisplayObject, fish = this.fish): void {
    if (target === this.target && fish === this.fish) return;
    const { map } = this;
    const { x, y } = map;
    this.target = target;
    this.fish = fish;
    this.aside = 0;
    this.aim(target);
    this.aside = this.roomForFish();
    map.x -= this.aside;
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
    const { map, angler, aside } = this;
    follow(map, target);
    map.x -= aside;
    if (angler && target !== angler) map.x += within(ANGLER_X - angler.middleIn(stage).x, 0, MOST_ASIDE);
  }

  /** None while the camera is on the fish itself. */
  private roomForFish(): number {
    const { angler, target, fish } = this;
    if (!fish || !angler || target !== angler) return 0;
    const end = fish.convertTo(stage, fish.pivot).x + FISH_ROOM;
    return within(end - stage.width, 0, Math.max(0, angler.middleIn(stage).x - ANGLER_X));
  }
}
