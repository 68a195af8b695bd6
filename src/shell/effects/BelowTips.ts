import { Tips } from '#core/Tips';
import { Script } from '#engine';

/** Lets a line at the upper edge make room for the toasts there, and come back when they are gone. */
export class BelowTips extends Script {
  private home = 0;

  override awake(): void {
    this.home = this.owner.y;
  }

  override update(): void {
    const last = Tips.tipsList.at(-1);
    this.owner.y = last ? Math.max(this.home, last.y + last.height + Tips.tipGap) : this.home;
  }
}
