import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';

/** Lets a line at the upper edge make room for the toasts there, and come back when they are gone. */
export class StayBelowTips extends Script {
  private originalY = 0;
  /** The lowest one. It is still seen for a moment when it is no longer among the live ones. */
  private lowestToast: DisplayObject | undefined;

  override awake(): void {
    this.originalY = this.owner.y;
  }

  override update(): void {
    this.lowestToast = Tips.tipsList.at(-1) ?? this.lowestToast;
    const { lowestToast } = this;
    this.owner.y =
      lowestToast && !lowestToast.disposed
        ? Math.max(this.originalY, lowestToast.y + lowestToast.height + Tips.tipGap)
        : this.originalY;
  }
}
