import type { DrawElement } from '#engine';
import { Drawable, QuadElement } from '#engine';
import type { TextPart } from '../PackageData.ts';
import type { Line, Run } from './layout.ts';
import { heightOf, layOut } from './layout.ts';
import type { InkStyle } from './TextImage.ts';
import { TextImage } from './TextImage.ts';

const ALIGNMENTS = { left: 0, center: 0.5, right: 1 } as const;
const VERTICAL_ALIGNMENTS = { top: 0, middle: 0.5, bottom: 1 } as const;

const DEFAULT_SIZE = 24;
const DEFAULT_RIM_WIDTH = 3;
/** A text that shrinks to its place stops here; smaller letters cannot be read. */
const SMALLEST_SIZE = 12;

/** Cuts marked text into runs of one colour. The rich-text module sets it when it is loaded. */
let readMarks: (text: string) => readonly Run[] = (text) => [{ text }];

export function useMarks(reader: typeof readMarks): void {
  readMarks = reader;
}

/**
 * A text with its place. "{name}" in it is a variable: `setVar('name', 5)` fills it in. Its size follows the
 * text at once, as far as it may grow.
 */
export class TextField extends Drawable {
  private written = '';
  private readonly variables = new Map<string, string>();
  private lines: readonly Line[] = [];
  private image: TextImage | null = null;
  private face: QuadElement | null = null;
  private style: InkStyle;
  private readonly shrunkFrom: number;
  private layingOut = false;

  constructor(private readonly options: Partial<TextPart> = {}) {
    super();
    this.touchable = false;
    this.shrunkFrom = options.size ?? DEFAULT_SIZE;
    this.style = {
      size: this.shrunkFrom,
      leading: options.leading ?? 0,
      spacing: options.spacing ?? 0,
      color: options.color ?? 0xffffff,
      outlineColor: options.outlineColor ?? null,
      outlineWidth: options.outlineWidth ?? DEFAULT_RIM_WIDTH,
      alignment: ALIGNMENTS[options.align ?? 'left'],
    };
  }

  override get text(): string {
    return this.written;
  }
  override set text(text: string) {
    const plain = String(text);
    if (plain === this.written) return;
    this.written = plain;
    this.change();
  }

  /** Fills in the variable "{name}" of the text, now and in every later text. */
  setVar(name: string, value: string | number): this {
    const text = String(value);
    if (this.variables.get(name) === text) return this;
    this.variables.set(name, text);
    this.change();
    return this;
  }

  /** The text as it is read, with its variables filled in. */
  get shownText(): string {
    return this.written.replace(/\{(\w+)\}/g, (mark, name: string) => this.variables.get(name) ?? mark);
  }

  get color(): number {
    return this.style.color;
  }
  set color(color: number) {
    this.restyle({ color });
  }

  /** Smaller than designed where a text had to shrink. */
  get fontSize(): number {
    return this.style.size;
  }

  get outlineColor(): number | null {
    return this.style.outlineColor;
  }
  set outlineColor(outlineColor: number | null) {
    this.restyle({ outlineColor });
  }

  private restyle(change: Partial<InkStyle>): void {
    if (Object.entries(change).every(([key, value]) => Reflect.get(this.style, key) === value)) return;
    this.style = { ...this.style, ...change };
    this.change();
  }

  private change(): void {
    this.layingOut = true;
    this.fitText();
    this.layingOut = false;
    this.redraw();
  }

  protected override onResize(byWidth: number, byHeight: number): void {
    if (!this.layingOut) this.change();
    super.onResize(byWidth, byHeight);
  }

  /** Breaks the text into lines and grows or shrinks as the field may. */
  private fitText(): void {
    const runs = this.options.rich ? readMarks(this.shownText) : [{ text: this.shownText }];
    const { autoSize = 'none', singleLine } = this.options;
    const room = autoSize === 'both' || singleLine || !this.width ? Number.POSITIVE_INFINITY : this.width;
    if (autoSize === 'shrink' && this.width) this.style = { ...this.style, size: this.shrunkFrom };
    this.lines = layOut(runs, this.style, room);
    while (autoSize === 'shrink' && this.width && this.overflows && this.style.size > SMALLEST_SIZE) {
      this.style = { ...this.style, size: this.style.size - 1 };
      this.lines = layOut(runs, this.style, room);
    }
    const height = heightOf(this.lines, this.style);
    if (autoSize === 'both') this.setSize(this.textWidth, height);
    else if (autoSize === 'height') this.setSize(this.width, height);
    else if (!this.height) this.setSize(this.width || this.textWidth, height);
  }

  get textWidth(): number {
    return Math.max(0, ...this.lines.map((line) => line.width));
  }

  private get overflows(): boolean {
    return (
      this.textWidth > this.width || (this.height > 0 && heightOf(this.lines, this.style) > this.height + 1)
    );
  }

  protected draw(): readonly DrawElement[] {
    const before = this.image;
    const image = this.shownText.trim() === '' ? null : TextImage.take(this.lines, this.style);
    this.image = image;
    // Only now: it may be the same one.
    before?.release();
    if (!image) return [];
    this.face ??= new QuadElement(this, image.texture);
    this.face.texture = image.texture;
    const left = (this.width - this.textWidth) * this.style.alignment;
    const room = this.height - heightOf(this.lines, this.style);
    const top = room * VERTICAL_ALIGNMENTS[this.options.valign ?? 'middle'];
    return [this.face.place(left - image.margin, top - image.margin, image.width, image.height)];
  }

  protected override onDispose(): void {
    this.image?.release();
    this.image = null;
  }
}
