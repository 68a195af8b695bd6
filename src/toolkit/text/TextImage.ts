import { ImageSource, Texture } from 'pixi.js';
import { stage } from '#engine';
import { uiSettings } from '../settings.ts';
import { ASCENT, LINE_HEIGHT } from './fontMetrics.ts';
import type { LayoutStyle, Line } from './layout.ts';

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
  private readonly canvas = document.createElement('canvas');
  private userCount = 0;

  private constructor(
    private readonly key: string,
    private readonly lines: readonly Line[],
    private readonly style: LetterStyle,
    private readonly pixelRatio: number,
  ) {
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
  static acquire(lines: readonly Line[], style: LetterStyle): TextImage {
    const pixelRatio = Math.max(1, stage.pixelRatio);
    const key = JSON.stringify([lines, style, pixelRatio]);
    const image = imagesByKey.get(key) ?? new TextImage(key, lines, style, pixelRatio);
    imagesByKey.set(key, image);
    unusedImages.delete(image);
    image.userCount++;
    return image;
  }

  release(): void {
    if (--this.userCount > 0) return;
    unusedImages.add(this);
    if (unusedImages.size <= MAX_UNUSED_IMAGES) return;
    const [oldest] = unusedImages;
    if (!oldest) return;
    unusedImages.delete(oldest);
    imagesByKey.delete(oldest.key);
    oldest.texture.destroy(true);
  }

  static repaintAll(): void {
    for (const image of imagesByKey.values()) {
      image.paint();
      image.texture.source.update();
    }
  }

  private paint(): void {
    const { lines, style, pixelRatio, margin, canvas } = this;
    const textWidth = Math.max(1, ...lines.map((line) => line.width));
    const lineHeight = style.size * LINE_HEIGHT + style.leading;
    // Setting the size also clears the canvas.
    canvas.width = Math.ceil(Math.ceil(textWidth + margin * 2) * pixelRatio);
    canvas.height = Math.ceil(Math.ceil(lines.length * lineHeight - style.leading + margin * 2) * pixelRatio);
    const context = canvas.getContext('2d');
    if (!context) throw new Error('canvas 2D is not available: texts cannot be painted');
    context.scale(pixelRatio, pixelRatio);
    context.font = `${style.size}px "${uiSettings.font}", sans-serif`;
    // Otherwise a browser may round the position of each letter to whole pixels. Long numbers would be cut off.
    context.textRendering = 'geometricPrecision';
    context.letterSpacing = `${style.spacing}px`;
    context.lineJoin = 'round';

    const forEachRun = (paintRun: (text: string, x: number, y: number, color: number) => void) => {
      lines.forEach((line, i) => {
        let x = margin + (textWidth - line.width) * style.alignment;
        // The letters are centred in the line height.
        const y = margin + i * lineHeight + style.size * ((LINE_HEIGHT - 1) / 2 + ASCENT);
        for (const run of line.runs) {
          paintRun(run.text, x, y, run.color ?? style.color);
          x += context.measureText(run.text).width;
        }
      });
    };
    // All outlines first, so that none covers a neighbouring letter.
    if (style.outlineColor !== null && style.outlineWidth > 0) {
      context.lineWidth = style.outlineWidth * 2;
      context.strokeStyle = cssColor(style.outlineColor);
      forEachRun((text, x, y) => context.strokeText(text, x, y));
    }
    forEachRun((text, x, y, color) => {
      context.fillStyle = cssColor(color);
      context.fillText(text, x, y);
    });
  }
}

function cssColor(color: number): string {
  return `#${color.toString(16).padStart(6, '0')}`;
}
