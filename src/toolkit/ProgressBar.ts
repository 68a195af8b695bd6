import type { DisplayObject } from '#engine';
import { clamp, Tween } from '#engine';
import { Label } from './Label.ts';
import type { ComponentData } from './PackageData.ts';
import { Picture } from './picture/Picture.ts';

/**
 * A bar that is as full as its value says. It keeps the number it is given, also below 0, above the maximum
 * and between whole numbers: games keep their hit points here.
 */
export class ProgressBar extends Label {
  private val = 0;
  private most = 100;
  private fullWidth = 0;
  private titleFormat: ComponentData['titleFormat'];
  private bar: DisplayObject | null = null;

  protected override setUp(data: ComponentData): void {
    this.bar = this.getChild('bar');
    this.fullWidth = this.bar?.width ?? 0;
    this.titleFormat = data.titleFormat;
    this.showValue();
  }

  get value(): number {
    return this.val;
  }
  set value(value: number) {
    if (value === this.val) return;
    this.val = value;
    this.showValue();
  }

  get max(): number {
    return this.most;
  }
  set max(max: number) {
    if (max === this.most) return;
    this.most = max;
    this.showValue();
  }

  /** Runs to a value over some time. */
  tweenTo(value: number, ms: number): void {
    Tween.to(this, { value }, ms, { replace: true });
  }

  /** How full it looks, from 0 to 1. */
  get share(): number {
    return this.most > 0 ? clamp(this.val / this.most, 0, 1) : 0;
  }

  protected override onResize(byWidth: number, byHeight: number): void {
    super.onResize(byWidth, byHeight);
    this.fullWidth += this.bar ? byWidth : 0;
    this.showValue();
  }

  /** The width of the bar when it is full. */
  protected get trackWidth(): number {
    return this.fullWidth;
  }

  protected showValue(): void {
    if (this.bar instanceof Picture && this.bar.isFilled) this.bar.fillAmount = this.share;
    else if (this.bar) this.bar.width = this.fullWidth * this.share;
    // Whoever has fallen has nothing left to be read, whatever the last blow took.
    const value = Math.max(0, Math.ceil(this.val));
    if (this.titleFormat === 'value') this.text = `${value}`;
    else if (this.titleFormat === 'percent') this.text = `${Math.floor(this.share * 100)}%`;
    else if (this.titleFormat === 'both') this.text = `${value}/${this.most}`;
  }
}
