import { GraphicsContext } from 'pixi.js';
import { DisplayObject } from '#engine';
import { mixColors } from './mixColors.ts';
import type { ShapePart } from './PackageData.ts';

/** Between two colours of a gradient. */
const SHADES = 48;

/**
 * A drawn form that fills its size, or whatever code draws with its `pen`:
 * `rope.pen.clear().moveTo(0, 0).lineTo(90, 40).stroke({ width: 4, color: 0xffffff })`.
 */
export class Shape extends DisplayObject {
  override readonly renderPipeId: string = 'graphics';
  readonly pen = new GraphicsContext();

  constructor(private readonly options: Partial<ShapePart> = {}) {
    super();
    this.touchable = false;
    // The library takes pens for unused after a minute, and would empty them also while they are on the screen.
    this.pen.autoGarbageCollect = false;
    this.pen.on('update', this.onViewUpdate, this);
  }

  /** The renderer's name for the pen. */
  get context(): GraphicsContext {
    return this.pen;
  }

  protected override onResize(): void {
    const { shape = 'none', color = 0xffffff, colors, radius = 0, points = [] } = this.options;
    const { width, height } = this;
    if (shape === 'none') return;
    this.pen.clear();
    if (colors) {
      this.drawBands(colors);
      return;
    }
    // The library's own ellipses and round corners have twice the points that anybody sees.
    if (shape === 'rect') this.pen.filletRect(0, 0, width, height, radius);
    else if (shape === 'ellipse') this.drawEllipse();
    else this.pen.poly([...points]);
    this.pen.fill(color);
  }

  private drawEllipse(): void {
    const [x, y] = [this.width / 2, this.height / 2];
    this.pen
      .moveTo(0, y)
      .arcToSvg(x, y, 0, 0, 1, 2 * x, y)
      .arcToSvg(x, y, 0, 0, 1, 0, y);
  }

  /** From one colour to the next in steps that nobody sees. A picture of it would weigh something, and show stripes. */
  private drawBands(colors: readonly number[]): void {
    const { width, height } = this;
    const bands = Math.ceil(Math.min(height / 2, (colors.length - 1) * SHADES));
    for (let i = 0; i < bands; i++) {
      const at = (i / bands) * (colors.length - 1);
      const from = Math.floor(at);
      const color = mixColors(colors[from]!, colors[from + 1]!, at - from);
      // Each reaches under the next, so that no gap shines through.
      this.pen.rect(0, (i / bands) * height, width, height / bands + (i < bands - 1 ? 1 : 0)).fill(color);
    }
  }

  protected override onDispose(): void {
    this.pen.off('update', this.onViewUpdate, this);
    // Not destroyed: whoever still draws with it does no harm.
    this.pen.unload();
  }
}
