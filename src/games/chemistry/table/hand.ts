import type { PointerEvent } from '#engine';
import { gameClock, input, Point } from '#engine';

/** A press that moves no farther than this is a tap. */
export const MAX_TAP_DISTANCE_PX = 10;

/**
 * The one pointer that plays on the table: a finger, or the mouse while its button is down. Other fingers are ignored
 * until it is released.
 */
class Hand extends Point {
  private pointerId: number | null = null;
  private movedPx = 0;
  /** Game time at which the pointer was last released. */
  liftedAtMs = 0;

  get isFree(): boolean {
    return this.pointerId === null;
  }

  /** Whether the pointer has moved too far for a tap. */
  get isDragging(): boolean {
    return this.movedPx > MAX_TAP_DISTANCE_PX;
  }

  /** Whether this finger may move items. Only one finger can at a time. */
  canBeControlledBy({ id }: PointerEvent): boolean {
    return this.pointerId === null || this.pointerId === id;
  }

  isPressedBy({ id }: PointerEvent): boolean {
    return this.pointerId === id;
  }

  press({ id, x, y }: PointerEvent): void {
    this.pointerId = id;
    this.movedPx = 0;
    this.set(x, y);
  }

  /** A drag that starts on a button doesn't click it. */
  move({ id, x, y }: PointerEvent): void {
    this.movedPx += Math.hypot(x - this.x, y - this.y);
    if (this.isDragging) input.cancelClick(id);
    this.set(x, y);
  }

  lift(): void {
    this.pointerId = null;
    this.liftedAtMs = gameClock.now;
  }
}

export const hand = new Hand();
