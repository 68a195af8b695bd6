import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';

/** Lets a line at the upper edge make room for the toasts there, and come back when they are gone. */
export class StayBelowTips extends Script {
  private home = 0;
  /** The lowest one. It is still seen for a moment when it is no longer among the live ones. */
  private toast: DisplayObject | undefined;

  override awake(): void {
    this.home = this.owner.y;
  }

  override update(): void {
    this.toast = Tips.tipsList.at(-1) ?? this.toast;
    const { toast } = this;
    this.owner.y =
      toast && !toast.disposed ? Math.max(this.home, toast.y + toast.height + Tips.tipGap) : this.home;
  }
}
