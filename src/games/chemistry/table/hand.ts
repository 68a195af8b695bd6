import type { PointerEvent } from '#engine';
import { gameClock, input, Point } from '#engine';

/** A hand that moves less has only tapped. */
export const MAX_TAP_DISTANCE_PX = 10;

/** The one finger that plays on the table, or the mouse while its button is down. Others wait until it is lifted. */
class Hand extends Point {
  private pointerId: number | null = null;
  private movedPx = 0;
  /** On the game's clock. */
  liftedAtMs = 0;

  get isFree(): boolean {
    return this.pointerId === null;
  }

  /** Whether it has done more than tap. */
  get isDragging(): boolean {
    return this.movedPx > MAX_TAP_DISTANCE_PX;
  }

  /** Whether a press is this hand's. */
  accepts({ id }: PointerEvent): boolean {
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

  /** Whoever carries a thing does not press the buttons on it. */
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
