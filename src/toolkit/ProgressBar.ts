import type { DisplayObject } from '#engine';
import { clamp, Tween } from '#engine';
import { Label } from './Label.ts';
import type { ComponentData } from './PackageData.ts';
import { Picture } from './picture/Picture.ts';

/**
 * A bar that shows a value as a share of its maximum. Any number is kept as it is, even below 0, above the maximum or
 * with decimals, because games store hit points here.
 */
export class ProgressBar extends Label {
  private currentValue = 0;
  private currentMax = 100;
  private fullWidth = 0;
  private titleFormat: ComponentData['titleFormat'];
  private barPart: DisplayObject | null = null;

  protected override setUpControl(data: ComponentData): void {
    this.barPart = this.getChild('bar');
    this.fullWidth = this.barPart?.width ?? 0;
    this.titleFormat = data.titleFormat;
    this.showValue();
  }

  get value(): number {
    return this.currentValue;
  }
  set value(value: number) {
    if (value === this.currentValue) return;
    this.currentValue = value;
    this.showValue();
  }

  get max(): number {
    return this.currentMax;
  }
  set max(max: number) {
    if (max === this.currentMax) return;
    this.currentMax = max;
    this.showValue();
  }

  /** Changes the value gradually. */
  tweenTo(value: number, ms: number): void {
    Tween.to(this, { value }, ms, { stopsOtherTweens: true });
  }

  /** From 0 to 1. */
  get filledShare(): number {
    return this.currentMax > 0 ? clamp(this.currentValue / this.currentMax, 0, 1) : 0;
  }

  protected override onResize(widthChange: number, heightChange: number): void {
    super.onResize(widthChange, heightChange);
    this.fullWidth += this.barPart ? widthChange : 0;
    this.showValue();
  }

  /** The width of the bar when it is full. */
  protected get trackWidth(): number {
    return this.fullWidth;
  }

  protected showValue(): void {
    if (this.barPart instanceof Picture && this.barPart.usesFillAmount)
      this.barPart.fillAmount = this.filledShare;
    else if (this.barPart) this.barPart.width = this.fullWidth * this.filledShare;
    this.showTitle();
  }

  private showTitle(): void {
    // The last hit may leave less than 0 hit points, but players should read 0.
    const value = Math.max(0, Math.ceil(this.currentValue));
    if (this.titleFormat === 'value') this.text = `${value}`;
    else if (this.titleFormat === 'percent') this.text = `${Math.floor(this.filledShare * 100)}%`;
    else if (this.titleFormat === 'both') this.text = `${value}/${this.currentMax}`;
  }
}
