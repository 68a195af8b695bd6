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
    // While the last toast fades out, it is still visible, but no longer in the list.
    const toast = Tips.tipsList.at(-1) ?? this.lastToast;
    this.lastToast = toast;
    if (toast && !toast.disposed) {
      const yBelowToast = toast.y + toast.height + Tips.tipGap;
      this.owner.y = Math.max(this.originalY, yBelowToast);
    } else {
      this.owner.y = this.originalY;
    }
  }
}
