import type { Box, DisplayObject, PointerEvent } from '#engine';
import { Script, Tween } from '#engine';
import { SwipeSpeed } from './SwipeSpeed.ts';

/** How much of its speed a list keeps in each step after the finger has let go. */
const GLIDE = 0.94;
/** How far a glide goes, in steps at its present speed. */
const REACH = GLIDE / (1 - GLIDE);
const SLOWEST_PX = 0.05;
/** How stiffly a list follows a finger that pulls it beyond its end, and how fast it comes back. */
const STRETCH = 0.4;
const RETURN_SHARE = 0.18;
const SHOW_MS = 250;

/** Moves a content inside its window by dragging, with a glide and soft ends. */
export class Scroller extends Script {
  /** How far the finger has moved since it came down, in the window's own pixels. */
  dragged = 0;
  /** From the beginning of a row to that of the next one, where it may only rest on whole rows; 0 elsewhere. */
  rowStep = 0;
  private readonly axis: 'x' | 'y';
  private length = 0;
  /** Where the finger is that holds it. */
  private held: { readonly id: number; readonly x: number; readonly y: number } | null = null;
  /** Pixels a step. */
  private speed = 0;
  private readonly pull = new SwipeSpeed();

  constructor(
    private readonly view: DisplayObject,
    private readonly content: DisplayObject,
    private readonly scroll: 'x' | 'y' | 'none',
    private readonly onScroll: () => void,
  ) {
    super();
    this.axis = scroll === 'x' ? 'x' : 'y';
  }

  /** Takes the content's new size; what no longer fits the place comes back. */
  fit(width: number, height: number): void {
    this.length = this.axis === 'x' ? width : height;
    if (!this.held) this.scrollTo(this.nearest(this.place));
  }

  /** Whether there is more than is seen at once. */
  get hasMore(): boolean {
    return this.length > this.room;
  }

  /** Brings a part of the content into view, moving as little as possible. */
  show(part: Box, smoothly: boolean): void {
    const { axis, content, room } = this;
    const [start, length] = axis === 'x' ? [part.x, part.width] : [part.y, part.height];
    const goal = Math.max(Math.min(content[axis], room - start - length), -start);
    this.speed = 0;
    if (smoothly) Tween.to(this, { place: goal }, SHOW_MS, { replace: true });
    else this.scrollTo(goal);
  }

  override pointerDown(event: PointerEvent): void {
    if (this.held || this.scroll === 'none') return;
    const { x, y } = this.view.toLocal(event);
    this.held = { id: event.id, x, y };
    this.dragged = 0;
    this.speed = 0;
    this.pull.reset();
    Tween.stop(this);
  }

  override pointerMove(event: PointerEvent): void {
    const { held } = this;
    if (event.id !== held?.id) return;
    const { x, y } = this.view.toLocal(event);
    const by = this.axis === 'x' ? x - held.x : y - held.y;
    this.held = { id: event.id, x, y };
    this.dragged += Math.hypot(x - held.x, y - held.y);
    this.pull.move(by);
    this.moveBy(by);
  }

  override pointerUp(event: PointerEvent): void {
    if (event.id === this.held?.id) this.held = null;
  }

  override update(): void {
    if (this.held) {
      // A finger that rests before it lets go throws nothing.
      this.speed = this.pull.pxPerStep;
      this.pull.endStep();
      return;
    }
    if (Tween.isMoving(this)) return;
    const out = this.nearest(this.place) - this.place;
    if (Math.abs(out) > SLOWEST_PX) {
      this.speed = 0;
      this.scrollTo(this.place + out * RETURN_SHARE);
      return;
    }
    if (this.rowStep) this.speed = (this.rowNear(this.place + this.speed * REACH) - this.place) / REACH;
    if (Math.abs(this.speed) > SLOWEST_PX) {
      this.speed *= GLIDE;
      this.moveBy(this.speed);
    } else if (this.rowStep) this.scrollTo(this.rowNear(this.place));
  }

  /** Where the content stands along the axis. */
  get place(): number {
    return this.content[this.axis];
  }
  set place(place: number) {
    this.scrollTo(place);
  }

  private moveBy(by: number): void {
    this.scrollTo(this.place + by * (this.nearest(this.place) === this.place ? 1 : STRETCH));
  }

  private scrollTo(place: number): void {
    if (place === this.place) return;
    this.content[this.axis] = place;
    this.onScroll();
  }

  private get room(): number {
    return this.axis === 'x' ? this.view.width : this.view.height;
  }

  /** The nearest place at which the content leaves no gap. */
  private nearest(place: number): number {
    return Math.min(0, Math.max(Math.min(0, this.room - this.length), place));
  }

  /** The nearest one at which a row begins. */
  private rowNear(place: number): number {
    return this.nearest(Math.round(place / this.rowStep) * this.rowStep);
  }
}
