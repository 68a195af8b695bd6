import type { Box, DisplayObject, PointerEvent } from '#engine';
import { clamp, Script, Tween } from '#engine';
import { SwipeSpeed } from './SwipeSpeed.ts';

/** Share of its speed that the content keeps per step after a swipe. */
const GLIDE_SPEED_FACTOR = 0.94;
/** After a swipe, the content glides as far as it would move in this many steps at its current speed. */
const GLIDE_DISTANCE_IN_STEPS = GLIDE_SPEED_FACTOR / (1 - GLIDE_SPEED_FACTOR);
/** Smaller movements per step are ignored. */
const MIN_MOVE_PX = 0.05;
/** Beyond its end, the content moves only by this share of the drag. */
const OVERSCROLL_DRAG_SHARE = 0.4;
/** Share of the distance back to the end that is covered per step. */
const SPRING_BACK_SHARE_PER_STEP = 0.18;
const SCROLL_DURATION_MS = 250;

/** Scrolls content inside a view by dragging. It keeps gliding after a swipe and springs back from beyond its ends. */
export class Scroller extends Script {
  /** Distance that the pointer has moved since it was pressed, in pixels of the view. */
  dragDistance = 0;
  /** Distance between the starts of two rows, if the content may stop only at the start of a row; otherwise 0. */
  snapDistance = 0;
  private readonly axis: 'x' | 'y';
  private contentLength = 0;
  /** The pointer that drags the content, at its latest position. */
  private activePointer: { readonly id: number; readonly x: number; readonly y: number } | null = null;
  /** Pixels per step. */
  private speed = 0;
  private readonly swipeSpeed = new SwipeSpeed();

  constructor(
    private readonly view: DisplayObject,
    private readonly content: DisplayObject,
    private readonly direction: 'x' | 'y' | 'none',
    private readonly onScroll: () => void,
  ) {
    super();
    this.axis = direction === 'x' ? 'x' : 'y';
  }

  /** Call this when the content or the view has another size. Scrolls back if the content would leave a gap. */
  setContentSize(width: number, height: number): void {
    this.contentLength = this.axis === 'x' ? width : height;
    if (!this.activePointer) this.scrollTo(this.withinLimits(this.position));
  }

  /** Whether the content is longer than the view. */
  get isScrollable(): boolean {
    return this.contentLength > this.viewLength;
  }

  /**
   * Scrolls as little as possible until this part of the content is visible. Shows the start of a part that is longer
   * than the view.
   */
  scrollIntoView(part: Box, smoothly: boolean): void {
    const position = this.nearestPositionShowing(part);
    this.speed = 0;
    if (smoothly) Tween.to(this, { position }, SCROLL_DURATION_MS, { stopsOtherTweens: true });
    else this.scrollTo(position);
  }

  /** Returns the position to which `scrollIntoView` scrolls. */
  private nearestPositionShowing(part: Box): number {
    const [start, length] = this.axis === 'x' ? [part.x, part.width] : [part.y, part.height];
    // The positions of the content at which the part is at the start and at the end of the view.
    const atStart = -start;
    const atEnd = atStart + this.viewLength - length;
    const isTooLong = length > this.viewLength;
    return isTooLong ? atStart : clamp(this.position, atStart, atEnd);
  }

  override pointerDown(event: PointerEvent): void {
    if (this.activePointer || this.direction === 'none') return;
    const { x, y } = this.view.toLocal(event);
    this.activePointer = { id: event.id, x, y };
    this.dragDistance = 0;
    this.speed = 0;
    this.swipeSpeed.reset();
    Tween.stop(this);
  }

  override pointerMove(event: PointerEvent): void {
    const { activePointer } = this;
    if (event.id !== activePointer?.id) return;
    const { x, y } = this.view.toLocal(event);
    const distanceX = x - activePointer.x;
    const distanceY = y - activePointer.y;
    this.activePointer = { id: event.id, x, y };
    this.dragDistance += Math.hypot(distanceX, distanceY);
    const distance = this.axis === 'x' ? distanceX : distanceY;
    this.swipeSpeed.addDistance(distance);
    this.moveBy(distance);
  }

  override pointerUp(event: PointerEvent): void {
    if (event.id === this.activePointer?.id) this.activePointer = null;
  }

  override update(): void {
    if (this.activePointer) {
      this.measureSpeed();
      return;
    }
    if (Tween.isMoving(this)) return;
    const distanceToLimit = this.withinLimits(this.position) - this.position;
    const isBeyondEnd = Math.abs(distanceToLimit) > MIN_MOVE_PX;
    if (isBeyondEnd) this.springBack(distanceToLimit);
    else if (this.snapDistance > 0) this.glideToRowStart();
    else this.glide();
  }

  /** Runs in every step of a drag, so that the content doesn't glide if the finger has stopped before its release. */
  private measureSpeed(): void {
    this.speed = this.swipeSpeed.pxPerStep;
    this.swipeSpeed.endStep();
  }

  private springBack(distanceToLimit: number): void {
    this.speed = 0;
    this.scrollTo(this.position + distanceToLimit * SPRING_BACK_SHARE_PER_STEP);
  }

  /** Continues to move after a swipe, more and more slowly. */
  private glide(): void {
    if (!this.isGliding) return;
    this.speed *= GLIDE_SPEED_FACTOR;
    this.moveBy(this.speed);
  }

  private get isGliding(): boolean {
    return Math.abs(this.speed) > MIN_MOVE_PX;
  }

  /** Glides, but to the start of the row that is nearest to the place where the glide would end by itself. */
  private glideToRowStart(): void {
    const freeEnd = this.position + this.speed * GLIDE_DISTANCE_IN_STEPS;
    this.speed = (this.nearestRowStart(freeEnd) - this.position) / GLIDE_DISTANCE_IN_STEPS;
    if (this.isGliding) this.glide();
    // The glide has ended slightly before the start of the row, so cover the rest at once.
    else this.scrollTo(this.nearestRowStart(this.position));
  }

  /** Position of the content along the scroll axis: 0 at the start, negative after scrolling. */
  get position(): number {
    return this.content[this.axis];
  }
  set position(position: number) {
    this.scrollTo(position);
  }

  private moveBy(distance: number): void {
    const isBeyondEnd = this.withinLimits(this.position) !== this.position;
    this.scrollTo(this.position + distance * (isBeyondEnd ? OVERSCROLL_DRAG_SHARE : 1));
  }

  private scrollTo(position: number): void {
    if (position === this.position) return;
    this.content[this.axis] = position;
    this.onScroll();
  }

  private get viewLength(): number {
    return this.axis === 'x' ? this.view.width : this.view.height;
  }

  /** Returns the nearest position at which the content leaves no gap. */
  private withinLimits(position: number): number {
    const positionAtEnd = Math.min(0, this.viewLength - this.contentLength);
    return Math.min(0, Math.max(positionAtEnd, position));
  }

  /** Returns the nearest position at which the view begins with a whole row. */
  private nearestRowStart(position: number): number {
    return this.withinLimits(Math.round(position / this.snapDistance) * this.snapDistance);
  }
}
