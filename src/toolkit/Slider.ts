import type { DisplayObject, PointerEvent } from '#engine';
import { clamp, input } from '#engine';
import type { ComponentData } from './PackageData.ts';
import { ProgressBar } from './ProgressBar.ts';
import { uiSettings } from './settings.ts';

/** A bar whose value the player sets by dragging, in whole numbers. Sends 'change' only for drags, not for code. */
export class Slider extends ProgressBar {
  override minTouchSize = uiSettings.minTouchSize;
  private gripPart: DisplayObject | null = null;
  private trackStart = 0;

  protected override setUpControl(data: ComponentData): void {
    this.gripPart = this.getChild('grip');
    this.trackStart = this.getChild('bar')?.x ?? 0;
    super.setUpControl(data);
  }

  override receive(event: PointerEvent): void {
    const isDrag = event.type === 'pointerDown' || event.type === 'pointerMove';
    if (isDrag && input.isPointerDown(event.id)) this.drag(event);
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

  /** Fills the track up to the value and centres the grip on the end of the filled part. */
  protected override showValue(): void {
    super.showValue();
    if (!this.gripPart) return;
    const { width, anchorX } = this.gripPart;
    this.gripPart.x = this.trackStart + this.trackWidth * this.filledShare + (anchorX - 0.5) * width;
  }
}
