import type { DisplayObject, PointerEvent } from '#engine';
import { clamp, input } from '#engine';
import type { ComponentData } from './PackageData.ts';
import { ProgressBar } from './ProgressBar.ts';
import { uiSettings } from './settings.ts';

/** A bar that is set by dragging, in whole numbers. It sends 'change' for drags only, not when code sets it. */
export class Slider extends ProgressBar {
  override minTouchSize = uiSettings.minTouchSize;
  private grip: DisplayObject | null = null;
  private trackStart = 0;

  protected override setUp(data: ComponentData): void {
    this.grip = this.getChild('grip');
    this.trackStart = this.getChild('bar')?.x ?? 0;
    super.setUp(data);
  }

  override receive(event: PointerEvent): void {
    const moves = event.type === 'pointerDown' || event.type === 'pointerMove';
    if (moves && input.isPointerDown(event.id)) this.drag(event);
    super.receive(event);
  }

  private drag(event: PointerEvent): void {
    const { x } = this.toLocal(event);
    const share = clamp((x - this.trackStart) / this.trackWidth, 0, 1);
    const value = Math.round(share * this.max);
    if (value === this.value) return;
    this.value = value;
    this.send('change', value);
  }

  /** The grip's middle stands where the bar ends. */
  protected override showValue(): void {
    super.showValue();
    if (!this.grip) return;
    const { width, anchorX } = this.grip;
    this.grip.x = this.trackStart + this.trackWidth * this.share + (anchorX - 0.5) * width;
  }
}
