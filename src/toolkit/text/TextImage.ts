import type { ICanvasRenderingContext2D } from 'pixi.js';
import { DOMAdapter, ImageSource, Texture } from 'pixi.js';
import { stage } from '#engine';
import { uiSettings } from '../settings.ts';
import { FONT_ASCENT_SHARE, LINE_HEIGHT_SHARE } from './fontMetrics.ts';
import type { LayoutStyle, TextLine, TextRun } from './layout.ts';

export interface LetterStyle extends LayoutStyle {
  readonly color: number;
  readonly outlineColor: number | null;
  readonly outlineWidth: number;
  /** Horizontal alignment: 0 for left, 0.5 for centred, 1 for right. */
  readonly alignment: number;
}

/** Unused images are kept up to this number, because counters often return to earlier values. */
const MAX_UNUSED_IMAGES = 64;

const imagesByKey = new Map<string, TextImage>();
const unusedImages = new Set<TextImage>();

/** Changes the font and repaints all texts. Their layout stays the same, because it doesn't depend on the font. */
export function useFont(family: string): void {
  uiSettings.font = family;
  TextImage.repaintAll();
}

/** The image of a text. Texts with the same letters and style share one image. */
export class TextImage {
  readonly texture: Texture;
  /** Space around the text for the outlines. */
  readonly margin: number;
  private readonly canvas = DOMAdapter.get().createCanvas();
  private userCount = 0;

  private constructor(
    private readonly key: string,
    private readonly lines: readonly TextLine[],
    private readonly style: LetterStyle,
    private readonly pixelRatio: number,
  ) {
    // 1 pixel more than the outline, for the soft edges of the letters.
    this.margin = Math.ceil(style.outlineColor === null ? 1 : style.outlineWidth + 1);
    this.paint();
    const source = new ImageSource({
      resource: this.canvas,
      resolution: pixelRatio,
      alphaMode: 'premultiply-alpha-on-upload',
    });
    this.texture = new Texture({ source });
  }

  get width(): number {
    return this.canvas.width / this.pixelRatio;
  }

  get height(): number {
    return this.canvas.height / this.pixelRatio;
  }

  /** Returns the shared image of these lines. Call `release` when it is no longer shown. */
  static acquire(lines: readonly TextLine[], style: LetterStyle): TextImage {
    const pixelRatio = Math.max(1, stage.pixelRatio);
    const key = JSON.stringify([lines, style, pixelRatio]);
    const image = imagesByKey.get(key) ?? new TextImage(key, lines, style, pixelRatio);
    imagesByKey.set(key, image);
    unusedImages.delete(image);
    image.userCount++;
    return image;
  }

  /** Returns the shared image of these lines, and releases the one that the caller has used before. */
  static replace(previous: TextImage | null, lines: readonly TextLine[], style: LetterStyle): TextImage {
    const image = TextImage.acquire(lines, style);
    // Both can be the same image, and releasing it first could destroy it.
    previous?.release();
    return image;
  }

  release(): void {
    if (--this.userCount > 0) return;
    unusedImages.add(this);
    const [longestUnused] = unusedImages;
    if (longestUnused && unusedImages.size > MAX_UNUSED_IMAGES) longestUnused.destroy();
  }

  private destroy(): void {
    unusedImages.delete(this);
    imagesByKey.delete(this.key);
    this.texture.destroy(true);
  }

  static repaintAll(): void {
    for (const image of imagesByKey.values()) {
      image.paint();
      image.texture.source.update();
    }
  }

  private paint(): void {
    const { style } = this;
    const context = this.resizeCanvas();
    this.setTextStyle(context);
    // All outlines first, so that none covers a neighbouring letter.
    if (style.outlineColor !== null && style.outlineWidth > 0) {
      // The inner half of the line is covered by the letter.
      context.lineWidth = style.outlineWidth * 2;
      context.strokeStyle = cssColor(style.outlineColor);
      this.forEachRun(context, (run, x, y) => context.strokeText(run.text, x, y));
    }
    this.forEachRun(context, (run, x, y) => {
      context.fillStyle = cssColor(run.color ?? style.color);
      context.fillText(run.text, x, y);
    });
  }

  /** Clears the canvas and gives it the size of the text. Returns its context, which uses design pixels. */
  private resizeCanvas(): ICanvasRenderingContext2D {
    const { canvas, pixelRatio, margin } = this;
    // There is no leading below the last line.
    const textHeight = this.lines.length * this.lineHeight - this.style.leading;
    const width = Math.ceil(this.textWidth + margin * 2);
    const height = Math.ceil(textHeight + margin * 2);
    // Setting the size also clears the canvas.
    canvas.width = Math.ceil(width * pixelRatio);
    canvas.height = Math.ceil(height * pixelRatio);
    const context = canvas.getContext('2d');
    if (!context) throw new Error('canvas 2D is not available: texts cannot be painted');
    context.scale(pixelRatio, pixelRatio);
    return context;
  }

  private setTextStyle(context: ICanvasRenderingContext2D): void {
    context.font = `${this.style.size}px "${uiSettings.font}", sans-serif`;
    // Without this, browsers may round the position of each letter to whole pixels, which would cut off long numbers.
    context.textRendering = 'geometricPrecision';
    context.letterSpacing = `${this.style.letterSpacing}px`;
    context.lineJoin = 'round';
  }

  private get textWidth(): number {
    return Math.max(1, ...this.lines.map((line) => line.width));
  }

  private get lineHeight(): number {
    return this.style.size * LINE_HEIGHT_SHARE + this.style.leading;
  }

  /** Calls `paintRun` with the position of each run: its left edge and its baseline. */
  private forEachRun(
    context: ICanvasRenderingContext2D,
    paintRun: (run: TextRun, x: number, y: number) => void,
  ): void {
    const { lines, lineHeight, margin, style, textWidth } = this;
    // The letters are centred in the line height.
    const baseline = style.size * ((LINE_HEIGHT_SHARE - 1) / 2 + FONT_ASCENT_SHARE);
    lines.forEach((line, i) => {
      let x = margin + (textWidth - line.width) * style.alignment;
      const y = margin + i * lineHeight + baseline;
      for (const run of line.runs) {
        paintRun(run, x, y);
        x += context.measureText(run.text).width;
      }
    });
  }
}

function cssColor(color: number): string {
  return `#${color.toString(16).padStart(6, '0')}`;
}
