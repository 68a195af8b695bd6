import type { PointerEvent } from '#engine';
import { gameClock, input, Point } from '#engine';

/** A hand that moves less has only tapped. */
export const TAP_PX = 10;

/** The one finger that plays on the table, or the mouse while its button is down. Others wait until it is lifted. */
class Hand extends Point {
  private finger: number | null = null;
  private way = 0;
  /** On the game's clock. */
  liftedAt = 0;

  get isFree(): boolean {
    return this.finger === null;
  }

  /** Whether it has done more than tap. */
  get hasMoved(): boolean {
    return this.way > TAP_PX;
  }

  /** Whether a press is this hand's. */
  takes({ id }: PointerEvent): boolean {
    return this.finger === null || this.finger === id;
  }

  holds({ id }: PointerEvent): boolean {
    return this.finger === id;
  }

  down({ id, x, y }: PointerEvent): void {
    this.finger = id;
    this.way = 0;
    this.set(x, y);
  }

  /** Whoever carries a thing does not press the buttons on it. */
  move({ id, x, y }: PointerEvent): void {
    this.way += Math.hypot(x - this.x, y - this.y);
    if (this.hasMoved) input.cancelClick(id);
    this.set(x, y);
  }

  lift(): void {
    this.finger = null;
    this.liftedAt = gameClock.now;
  }
}

export const hand = new Hand();
