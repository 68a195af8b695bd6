import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';

/** Moves a text at the upper edge of the screen below the toasts, and back when they are gone. */
export class StayBelowTips extends Script {
  private originalY = 0;
  /** Kept after the toast has left the list, because it stays visible for a moment. */
  private lowestToast: DisplayObject | undefined;

  override awake(): void {
    this.originalY = this.owner.y;
  }

  override update(): void {
    this.lowestToast = Tips.tipsList.at(-1) ?? this.lowestToast;
    const { lowestToast } = this;
    if (!lowestToast || lowestToast.disposed) {
      this.owner.y = this.originalY;
      return;
    }
    const yBelowToast = lowestToast.y + lowestToast.height + Tips.tipGap;
    this.owner.y = Math.max(this.originalY, yBelowToast);
  }
}
