import type { DisplayObject, PointerEvent } from '#engine';
import { Script, Tween } from '#engine';

/** How much of its speed a list keeps in each step after the finger has let go. */
const GLIDE = 0.94;
const SLOWEST_PX = 0.2;
/** How stiffly a list follows a finger that pulls it beyond its end, and how fast it comes back. */
const STRETCH = 0.4;
const RETURN_SHARE = 0.18;
const SHOW_MS = 250;

/** Moves a content inside its window by dragging, with a glide and soft ends. */
export class Scroller extends Script {
  /** How far the finger has moved since it came down. */
  dragged = 0;
  private width = 0;
  private height = 0;
  private held: { x: number; y: number } | null = null;
  private speed = { x: 0, y: 0 };

  constructor(
    private readonly view: DisplayObject,
    private readonly content: DisplayObject,
    private readonly axis: 'x' | 'y' | 'none',
    private readonly onScroll: () => void,
  ) {
    super();
  }

  /** Takes the content's new size; what no longer fits the place comes back. */
  fit(width: number, height: number): void {
    this.width = width;
    this.height = height;
    if (!this.held) this.scrollTo(this.within('x'), this.within('y'));
  }

  /** Brings a part of the content into view. */
  show(x: number, y: number, width: number, height: number, smoothly: boolean): void {
    const goal = {
      x: this.axis === 'x' ? nearest(this.content.x, x, width, this.view.width) : this.content.x,
      y: this.axis === 'y' ? nearest(this.content.y, y, height, this.view.height) : this.content.y,
    };
    this.speed = { x: 0, y: 0 };
    if (smoothly) Tween.to(this.content, goal, SHOW_MS, { replace: true });
    else this.scrollTo(goal.x, goal.y);
  }

  override pointerDown({ x, y }: PointerEvent): void {
    this.held = { x, y };
    this.dragged = 0;
    this.speed = { x: 0, y: 0 };
    Tween.stop(this.content);
  }

  override pointerMove({ x, y }: PointerEvent): void {
    if (!this.held || this.axis === 'none') return;
    const by = { x: x - this.held.x, y: y - this.held.y };
    this.held = { x, y };
    this.dragged += Math.hypot(by.x, by.y);
    this.speed = by;
    this.moveBy(by.x, by.y, STRETCH);
  }

  override pointerUp(): void {
    this.held = null;
  }

  override update(): void {
    if (this.held || this.axis === 'none') return;
    const [outX, outY] = [this.within('x') - this.content.x, this.within('y') - this.content.y];
    if (Math.hypot(outX, outY) > SLOWEST_PX) {
      this.speed = { x: 0, y: 0 };
      this.scrollTo(this.content.x + outX * RETURN_SHARE, this.content.y + outY * RETURN_SHARE);
    } else if (Math.hypot(this.speed.x, this.speed.y) > SLOWEST_PX) {
      this.speed = { x: this.speed.x * GLIDE, y: this.speed.y * GLIDE };
      this.moveBy(this.speed.x, this.speed.y, STRETCH);
    }
  }

  private moveBy(x: number, y: number, stretch: number): void {
    const outside =
      this.within(this.axis === 'x' ? 'x' : 'y') !== this.content[this.axis === 'x' ? 'x' : 'y'];
    const share = outside ? stretch : 1;
    if (this.axis === 'x') this.scrollTo(this.content.x + x * share, this.content.y);
    else this.scrollTo(this.content.x, this.content.y + y * share);
  }

  private scrollTo(x: number, y: number): void {
    if (x === this.content.x && y === this.content.y) return;
    this.content.moveTo(x, y);
    this.onScroll();
  }

  /** The nearest place at which the content leaves no gap. */
  private within(axis: 'x' | 'y'): number {
    if (axis !== this.axis) return 0;
    const room = axis === 'x' ? this.view.width - this.width : this.view.height - this.height;
    return Math.min(0, Math.max(Math.min(0, room), this.content[axis]));
  }
}

/** Where a content must stand so that a part of it is in view, moved as little as possible. */
function nearest(now: number, start: number, size: number, room: number): number {
  return Math.max(Math.min(now, -start + room - size), -start);
}
