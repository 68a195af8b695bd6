import { ImageSource, Texture } from 'pixi.js';
import { stage } from '#engine';
import { uiSettings } from '../settings.ts';
import { ASCENT, LINE_HEIGHT } from './fontMetrics.ts';
import type { LayoutStyle, Line } from './layout.ts';

export interface InkStyle extends LayoutStyle {
  readonly color: number;
  readonly outlineColor: number | null;
  readonly outlineWidth: number;
  /** Where each line begins: 0 at the left edge, 0.5 in the middle, 1 at the right. */
  readonly alignment: number;
}

/** Images that nobody shows any more are kept this long before the oldest go: counters come back to old values. */
const MOST_IDLE_IMAGES = 64;

const images = new Map<string, TextImage>();
const idle = new Set<TextImage>();

/** Takes another font from now on, also for what is painted already: its letters take the same room in every font. */
export function useFont(family: string): void {
  uiSettings.font = family;
  TextImage.repaintAll();
}

/** The painted letters of a text, shared by all equal texts. */
export class TextImage {
  readonly texture: Texture;
  /** Room around the letters for their rims. */
  readonly margin: number;
  private readonly canvas = document.createElement('canvas');
  private users = 0;

  private constructor(
    private readonly key: string,
    private readonly lines: readonly Line[],
    private readonly style: InkStyle,
    private readonly sharpness: number,
  ) {
    this.margin = Math.ceil(style.outlineColor === null ? 1 : style.outlineWidth + 1);
    this.paint();
    const source = new ImageSource({
      resource: this.canvas,
      resolution: sharpness,
      alphaMode: 'premultiply-alpha-on-upload',
    });
    this.texture = new Texture({ source });
  }

  get width(): number {
    return this.canvas.width / this.sharpness;
  }

  get height(): number {
    return this.canvas.height / this.sharpness;
  }

  /** The image of these lines. Give it back with `release` when it is no longer shown. */
  static take(lines: readonly Line[], style: InkStyle): TextImage {
    const sharpness = Math.max(1, stage.pixelRatio);
    const key = JSON.stringify([lines, style, sharpness]);
    const image = images.get(key) ?? new TextImage(key, lines, style, sharpness);
    images.set(key, image);
    idle.delete(image);
    image.users++;
    return image;
  }

  release(): void {
    if (--this.users > 0) return;
    idle.add(this);
    if (idle.size <= MOST_IDLE_IMAGES) return;
    const [oldest] = idle;
    if (!oldest) return;
    idle.delete(oldest);
    images.delete(oldest.key);
    oldest.texture.destroy(true);
  }

  static repaintAll(): void {
    for (const image of images.values()) {
      image.paint();
      image.texture.source.update();
    }
  }

  private paint(): void {
    const { lines, style, sharpness, margin, canvas } = this;
    const textWidth = Math.max(1, ...lines.map((line) => line.width));
    const lineHeight = style.size * LINE_HEIGHT + style.leading;
    // Also clears it.
    canvas.width = Math.ceil(Math.ceil(textWidth + margin * 2) * sharpness);
    canvas.height = Math.ceil(Math.ceil(lines.length * lineHeight - style.leading + margin * 2) * sharpness);
    const context = canvas.getContext('2d');
    if (!context) throw new Error('this device paints no texts');
    context.scale(sharpness, sharpness);
    context.font = `${style.size}px "${uiSettings.font}", sans-serif`;
    // Or a browser may set each letter on a whole pixel: long numbers would grow beyond their image.
    context.textRendering = 'geometricPrecision';
    context.letterSpacing = `${style.spacing}px`;
    context.lineJoin = 'round';

    const eachRun = (paintRun: (text: string, x: number, y: number, color: number) => void) => {
      lines.forEach((line, i) => {
        let x = margin + (textWidth - line.width) * style.alignment;
        // The font's letters stand in the middle of the line's height.
        const y = margin + i * lineHeight + style.size * ((LINE_HEIGHT - 1) / 2 + ASCENT);
        for (const run of line.runs) {
          paintRun(run.text, x, y, run.color ?? style.color);
          x += context.measureText(run.text).width;
        }
      });
    };
    // All rims lie behind all letters.
    if (style.outlineColor !== null && style.outlineWidth > 0) {
      context.lineWidth = style.outlineWidth * 2;
      context.strokeStyle = cssColor(style.outlineColor);
      eachRun((text, x, y) => context.strokeText(text, x, y));
    }
    eachRun((text, x, y, color) => {
      context.fillStyle = cssColor(color);
      context.fillText(text, x, y);
    });
  }
}

function cssColor(color: number): string {
  return `#${color.toString(16).padStart(6, '0')}`;
}
