import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';

/** Moves a text at the upper edge of the screen below the toasts, and back when they are gone. */
export class StayBelowTips extends Script {
  private originalY = 0;
  private lowestToast: DisplayObject | undefined;

  override awake(): void {
    this.originalY = this.owner.y;
  }

  override update(): void {
    // A toast is still visible for a moment after it has left the list.
    this.lowestToast = Tips.tipsList.at(-1) ?? this.lowestToast;
    const { lowestToast, originalY } = this;
    const isToastVisible = lowestToast && !lowestToast.disposed;
    this.owner.y = isToastVisible
      ? Math.max(originalY, lowestToast.y + lowestToast.height + Tips.tipGap)
      : originalY;
  }
}
