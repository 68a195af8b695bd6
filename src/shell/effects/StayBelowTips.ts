import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';

/** Moves a text at the upper edge of the screen below the toasts, and back when they are gone. */
export class StayBelowTips extends Script {
  private originalY = 0;
  private lastToast: DisplayObject | undefined;

  override awake(): void {
    this.originalY = this.owner.y;
  }

  override update(): void {
    // A toast is still visible for a moment after it has left the list, so the last one is remembered.
    const lowestToast = Tips.tipsList.at(-1) ?? this.lastToast;
    this.lastToast = lowestToast;
    if (!lowestToast || lowestToast.disposed) {
      this.owner.y = this.originalY;
      return;
    }
    const yBelowToast = lowestToast.y + lowestToast.height + Tips.tipGap;
    this.owner.y = Math.max(this.originalY, yBelowToast);
  }
}
