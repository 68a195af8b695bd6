import type { DrawElement } from '#engine';
import { Drawable, QuadElement } from '#engine';
import type { TextPart } from '../PackageData.ts';
import type { TextLine, TextRun } from './layout.ts';
import { breakIntoLines, heightOfLines } from './layout.ts';
import type { LetterStyle } from './TextImage.ts';
import { TextImage } from './TextImage.ts';

const ALIGNMENTS = { left: 0, center: 0.5, right: 1 } as const;
const VERTICAL_ALIGNMENTS = { top: 0, middle: 0.5, bottom: 1 } as const;

const DEFAULT_FONT_SIZE = 24;
const DEFAULT_OUTLINE_WIDTH = 3;
/** Smallest font size for texts that shrink to fit. Smaller letters would be unreadable. */
const MIN_FONT_SIZE = 12;

/** Splits a text with colour tags into runs. Set by the rich-text module when that is loaded. */
let parseRichText: (text: string) => readonly TextRun[] = (text) => [{ text }];

export function setRichTextParser(parser: typeof parseRichText): void {
  parseRichText = parser;
}

/**
 * Shows a text. `setVar('name', 5)` replaces the variable "{name}" in it. With `autoSize`, a new text changes the size
 * of the field immediately.
 */
export class TextField extends Drawable {
  private rawText = '';
  private readonly variables = new Map<string, string>();
  private lines: readonly TextLine[] = [];
  private image: TextImage | null = null;
  private imageElement: QuadElement | null = null;
  private style: LetterStyle;
  private readonly designedFontSize: number;
  private isFittingText = false;

  constructor(private readonly options: Partial<TextPart> = {}) {
    super();
    this.touchable = false;
    this.designedFontSize = options.size ?? DEFAULT_FONT_SIZE;
    this.style = {
      size: this.designedFontSize,
      leading: options.leading ?? 0,
      letterSpacing: options.spacing ?? 0,
      color: options.color ?? 0xffffff,
      outlineColor: options.outlineColor ?? null,
      outlineWidth: options.outlineWidth ?? DEFAULT_OUTLINE_WIDTH,
      alignment: ALIGNMENTS[options.align ?? 'left'],
    };
  }

  override get text(): string {
    return this.rawText;
  }
  override set text(text: string) {
    const newText = String(text);
    if (newText === this.rawText) return;
    this.rawText = newText;
    this.updateText();
  }

  /** Sets the value of the variable "{name}" for the current text and all later ones. */
  setVar(name: string, value: string | number): this {
    const text = String(value);
    if (this.variables.get(name) === text) return this;
    this.variables.set(name, text);
    this.updateText();
    return this;
  }

  /** The visible text: variables are replaced by their values. */
  get shownText(): string {
    return this.rawText.replace(
      /\{(\w+)\}/g,
      (placeholder, name: string) => this.variables.get(name) ?? placeholder,
    );
  }

  get color(): number {
    return this.style.color;
  }
  set color(color: number) {
    this.changeStyle({ color });
  }

  /** The current font size. It is smaller than designed if the text had to shrink. */
  get fontSize(): number {
    return this.style.size;
  }

  get outlineColor(): number | null {
    return this.style.outlineColor;
  }
  set outlineColor(outlineColor: number | null) {
    this.changeStyle({ outlineColor });
  }

  private changeStyle(change: Partial<LetterStyle>): void {
    if (Object.entries(change).every(([key, value]) => Reflect.get(this.style, key) === value)) return;
    this.style = { ...this.style, ...change };
    this.updateText();
  }

  private updateText(): void {
    // `fitText` may resize the field, and `onResize` must not call this method again.
    this.isFittingText = true;
    this.fitText();
    this.isFittingText = false;
    this.redraw();
  }

  protected override onResize(widthChange: number, heightChange: number): void {
    if (!this.isFittingText) this.updateText();
    super.onResize(widthChange, heightChange);
  }

  /** Breaks the text into lines, then adapts the size of the field or the font as `autoSize` says. */
  private fitText(): void {
    const { autoSize, rich } = this.options;
    const runs = rich ? parseRichText(this.shownText) : [{ text: this.shownText }];
    const shrinksToFit = autoSize === 'shrink' && this.hasWidth;
    if (shrinksToFit) this.breakAndShrink(runs);
    else this.lines = breakIntoLines(runs, this.style, this.maxLineWidth);
    this.fitSizeToLines();
  }

  /** False for a field that was described without a width, until it has a text. */
  private get hasWidth(): boolean {
    return this.width !== 0;
  }

  /** The width at which the text is broken into lines. */
  private get maxLineWidth(): number {
    const { autoSize, singleLine } = this.options;
    const growsWithText = autoSize === 'both' || !this.hasWidth;
    return growsWithText || singleLine ? Number.POSITIVE_INFINITY : this.width;
  }

  /** Gives the field the size of its text, if `autoSize` says so or if the field has no height yet. */
  private fitSizeToLines(): void {
    const { autoSize } = this.options;
    if (autoSize === 'both') this.setSize(this.textWidth, this.textHeight);
    else if (autoSize === 'height') this.setSize(this.width, this.textHeight);
    else if (this.height === 0) this.setSize(this.hasWidth ? this.width : this.textWidth, this.textHeight);
  }

  /** Breaks the text into lines at the largest font size, up to the designed one, at which they fit into the field. */
  private breakAndShrink(runs: readonly TextRun[]): void {
    for (let size = this.designedFontSize; ; size--) {
      this.style = { ...this.style, size };
      this.lines = breakIntoLines(runs, this.style, this.maxLineWidth);
      if (!this.isOverflowing || size <= MIN_FONT_SIZE) return;
    }
  }

  get textWidth(): number {
    return Math.max(0, ...this.lines.map((line) => line.width));
  }

  private get textHeight(): number {
    return heightOfLines(this.lines, this.style);
  }

  private get isOverflowing(): boolean {
    return this.textWidth > this.width || (this.height > 0 && this.textHeight > this.height + 1);
  }

  protected updateDrawElements(): readonly DrawElement[] {
    const isBlank = this.shownText.trim() === '';
    if (isBlank) {
      this.releaseImage();
      return [];
    }
    this.image = TextImage.replace(this.image, this.lines, this.style);
    return [this.updateImageElement(this.image)];
  }

  /** Draws the image of the text, aligned in the field. */
  private updateImageElement(image: TextImage): DrawElement {
    if (this.imageElement) this.imageElement.texture = image.texture;
    else this.imageElement = new QuadElement(this, image.texture);
    const { align = 'left', valign = 'middle' } = this.options;
    const textX = (this.width - this.textWidth) * ALIGNMENTS[align];
    const textY = (this.height - this.textHeight) * VERTICAL_ALIGNMENTS[valign];
    // The image has a margin around the text.
    return this.imageElement.place(textX - image.margin, textY - image.margin, image.width, image.height);
  }

  protected override onDispose(): void {
    this.releaseImage();
  }

  private releaseImage(): void {
    this.image?.release();
    this.image = null;
  }
}
