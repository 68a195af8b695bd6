import { GraphicsContext } from 'pixi.js';
import { DisplayObject } from '#engine';
import { mixColors } from './mixColors.ts';
import type { ShapePart } from './PackageData.ts';

/** Bands of plain colour from one colour of a gradient to the next: enough to look smooth. */
const GRADIENT_BANDS_BETWEEN_COLORS = 48;
const MIN_GRADIENT_BAND_HEIGHT_PX = 2;

/**
 * A shape that fills its size, or anything that code draws with its `pen`:
 * `rope.pen.clear().moveTo(0, 0).lineTo(90, 40).stroke({ width: 4, color: 0xffffff })`.
 */
export class Shape extends DisplayObject {
  override readonly renderPipeId: string = 'graphics';
  readonly pen = new GraphicsContext();

  constructor(private readonly options: Partial<ShapePart> = {}) {
    super();
    this.touchable = false;
    // After a minute, the drawing library would treat the pen as unused and empty it, even if the shape is visible.
    this.pen.autoGarbageCollect = false;
    this.pen.on('update', this.onViewUpdate, this);
  }

  /** The pen, under the name that the renderer expects. */
  get context(): GraphicsContext {
    return this.pen;
  }

  /** Draws the described shape in its new size. */
  protected override onResize(): void {
    const { shape = 'none', color = 0xffffff, colors } = this.options;
    // A shape without a description is drawn by the code that creates it.
    if (shape === 'none') return;
    this.pen.clear();
    if (colors) {
      this.drawGradient(colors);
    } else {
      this.drawOutline(shape);
      this.pen.fill(color);
    }
  }

  private drawOutline(shape: ShapePart['shape']): void {
    const { width, height } = this;
    const { radius = 0, points = [] } = this.options;
    // `roundRect` would use twice as many points.
    if (shape === 'rect') this.pen.filletRect(0, 0, width, height, radius);
    else if (shape === 'ellipse') this.drawEllipse(width / 2, height / 2);
    else this.pen.poly([...points]);
  }

  /**
   * Draws the upper half from left to right, then the lower half back to the left. The drawing library's own `ellipse`
   * would use twice as many points.
   */
  private drawEllipse(radiusX: number, radiusY: number): void {
    // Arguments as in SVG paths: both radii, rotation, whether the arc is long, whether it is clockwise, end point.
    this.pen
      .moveTo(0, radiusY)
      .arcToSvg(radiusX, radiusY, 0, 0, 1, 2 * radiusX, radiusY)
      .arcToSvg(radiusX, radiusY, 0, 0, 1, 0, radiusY);
  }

  /** Draws a vertical gradient over the whole area, as bands that are too narrow to be noticed. */
  private drawGradient(colors: readonly number[]): void {
    const { width, height } = this;
    const bands = gradientBandCount(colors.length, height);
    for (let i = 0; i < bands; i++) {
      const progress = i / bands;
      // Each band extends 1 pixel below the next one, which hides gaps between them.
      const overlap = i < bands - 1 ? 1 : 0;
      this.pen
        .rect(0, progress * height, width, height / bands + overlap)
        .fill(gradientColorAt(colors, progress));
    }
  }

  protected override onDispose(): void {
    this.pen.off('update', this.onViewUpdate, this);
    // Frees the memory without destroying the pen: code that still draws with it must not fail.
    this.pen.unload();
  }
}

/** Returns how many bands make a gradient look smooth, or fewer if they would be too thin. */
function gradientBandCount(colorCount: number, height: number): number {
  const smoothCount = (colorCount - 1) * GRADIENT_BANDS_BETWEEN_COLORS;
  const maxCount = height / MIN_GRADIENT_BAND_HEIGHT_PX;
  return Math.ceil(Math.min(smoothCount, maxCount));
}

/** Returns the colour of a gradient at a position from 0 to 1 (exclusive). */
function gradientColorAt(colors: readonly number[], progress: number): number {
  // 1.5 is halfway between the second and the third colour.
  const position = progress * (colors.length - 1);
  const index = Math.floor(position);
  return mixColors(colors[index]!, colors[index + 1]!, position - index);
}
