import type { PointData } from 'pixi.js';
import type { MeshElement } from '#engine';

const BYTES_PER_PIXEL = 4;

/** A corner of a triangle: its position on the canvas, and the position of its texture on the sheet. */
interface TriangleCorner {
  readonly x: number;
  readonly y: number;
  readonly sheetX: number;
  readonly sheetY: number;
}

/** A pixel in a mixture of several ones. */
interface WeightedPixel {
  readonly red: number;
  readonly green: number;
  readonly blue: number;
  /** Share of the mixture that this pixel covers with its colour. The rest can be transparent. */
  readonly coverage: number;
}

/** Draws figures without a screen. The pixels are RGBA without premultiplied alpha. */
export class PixelCanvas {
  constructor(
    readonly width: number,
    readonly height: number,
    readonly pixels: Uint8Array = new Uint8Array(width * height * BYTES_PER_PIXEL),
  ) {}

  /** Draws an element whose texture is on the sheet. Its origin is at `x` and `y`. */
  draw(
    { positions, uvs, indices }: MeshElement,
    sheet: PixelCanvas,
    x: number,
    y: number,
    scale: number,
  ): void {
    const corners = Array.from(indices, (i) => ({
      x: x + positions[i * 2]! * scale,
      y: y + positions[i * 2 + 1]! * scale,
      sheetX: uvs[i * 2]! * sheet.width,
      sheetY: uvs[i * 2 + 1]! * sheet.height,
    }));
    for (let i = 0; i < corners.length; i += 3)
      this.drawTriangle(corners[i]!, corners[i + 1]!, corners[i + 2]!, sheet);
  }

  private drawTriangle(a: TriangleCorner, b: TriangleCorner, c: TriangleCorner, sheet: PixelCanvas): void {
    const doubleArea = doubleSignedArea(a, b, c.x, c.y);
    const isTooThin = Math.abs(doubleArea) < 0.01;
    if (isTooThin) return;
    const isClockwise = doubleArea > 0;
    if (isClockwise) this.fillTriangle(a, b, c, sheet);
    else this.fillTriangle(a, c, b, sheet);
  }

  /** Fills a triangle with its part of the sheet. The corners must be in clockwise order. */
  private fillTriangle(a: TriangleCorner, b: TriangleCorner, c: TriangleCorner, sheet: PixelCanvas): void {
    const left = Math.max(0, Math.floor(Math.min(a.x, b.x, c.x)));
    const right = Math.min(this.width - 1, Math.ceil(Math.max(a.x, b.x, c.x)));
    const top = Math.max(0, Math.floor(Math.min(a.y, b.y, c.y)));
    const bottom = Math.min(this.height - 1, Math.ceil(Math.max(a.y, b.y, c.y)));
    for (let row = top; row <= bottom; row++) {
      for (let column = left; column <= right; column++) {
        // A pixel is filled if its centre is inside the triangle.
        const position = sheetPositionAt(a, b, c, column + 0.5, row + 0.5);
        if (position) this.drawPixel(column, row, sheet.sheetPixelsAround(position.x, position.y));
      }
    }
  }

  /** Returns the four pixels around a position. Closer pixels have a larger share in the mixture. */
  private sheetPixelsAround(x: number, y: number): WeightedPixel[] {
    // Distances are measured from the centres of the pixels.
    const left = Math.floor(x - 0.5);
    const top = Math.floor(y - 0.5);
    const rightShare = x - 0.5 - left;
    const bottomShare = y - 0.5 - top;
    return [
      this.weightedPixelAt(left, top, (1 - rightShare) * (1 - bottomShare)),
      this.weightedPixelAt(left + 1, top, rightShare * (1 - bottomShare)),
      this.weightedPixelAt(left, top + 1, (1 - rightShare) * bottomShare),
      this.weightedPixelAt(left + 1, top + 1, rightShare * bottomShare),
    ];
  }

  /** Returns a pixel as part of a mixture. Its coverage is its share of the mixture, reduced by its transparency. */
  private weightedPixelAt(column: number, row: number, share: number): WeightedPixel {
    const { pixels } = this;
    const start = (row * this.width + column) * BYTES_PER_PIXEL;
    const alpha = pixels[start + 3] ?? 0;
    return {
      red: pixels[start] ?? 0,
      green: pixels[start + 1] ?? 0,
      blue: pixels[start + 2] ?? 0,
      coverage: (alpha / 255) * share,
    };
  }

  /** Draws a mixture of pixels over a pixel of the canvas. */
  private drawPixel(column: number, row: number, newPixels: readonly WeightedPixel[]): void {
    // The old pixel stays visible where the new ones don't cover it.
    const uncoveredShare = 1 - totalCoverage(newPixels);
    const oldPixel = this.weightedPixelAt(column, row, uncoveredShare);
    const mixture = [...newPixels, oldPixel];
    const isInvisible = totalCoverage(mixture) === 0;
    if (isInvisible) return;
    const color = mixedColor(mixture);
    this.pixels.set(color.map(Math.round), (row * this.width + column) * BYTES_PER_PIXEL);
  }
}

/** Returns the colour of a visible mixture: red, green, blue and alpha from 0 to 255. */
function mixedColor(pixels: readonly WeightedPixel[]): number[] {
  let [red, green, blue] = [0, 0, 0];
  for (const pixel of pixels) {
    red += pixel.red * pixel.coverage;
    green += pixel.green * pixel.coverage;
    blue += pixel.blue * pixel.coverage;
  }
  // The transparent rest of the mixture has no colour, so the mean is that of the covered share.
  const coveredShare = totalCoverage(pixels);
  const alpha = coveredShare * 255;
  return [red / coveredShare, green / coveredShare, blue / coveredShare, alpha];
}

function totalCoverage(pixels: readonly WeightedPixel[]): number {
  return pixels.reduce((sum, { coverage }) => sum + coverage, 0);
}

/** Returns the position on the sheet for a point in a triangle, or null if the point is outside. */
function sheetPositionAt(
  a: TriangleCorner,
  b: TriangleCorner,
  c: TriangleCorner,
  x: number,
  y: number,
): PointData | null {
  const isInside = isOnInnerSide(a, b, x, y) && isOnInnerSide(b, c, x, y) && isOnInnerSide(c, a, x, y);
  if (!isInside) return null;
  // The closer the point is to a corner, the larger is the triangle between the point and the two other corners.
  const weightOfA = doubleSignedArea(b, c, x, y);
  const weightOfB = doubleSignedArea(c, a, x, y);
  const weightOfC = doubleSignedArea(a, b, x, y);
  const sumOfWeights = doubleSignedArea(a, b, c.x, c.y);
  return {
    x: (a.sheetX * weightOfA + b.sheetX * weightOfB + c.sheetX * weightOfC) / sumOfWeights,
    y: (a.sheetY * weightOfA + b.sheetY * weightOfB + c.sheetY * weightOfC) / sumOfWeights,
  };
}

/** Returns twice the area between two corners and a point, or a negative number if they are counter-clockwise. */
function doubleSignedArea(a: TriangleCorner, b: TriangleCorner, x: number, y: number): number {
  return (b.x - a.x) * (y - a.y) - (b.y - a.y) * (x - a.x);
}

/** Whether a point is on the inner side of the edge from a to b. The corners of the triangle are in clockwise order. */
function isOnInnerSide(a: TriangleCorner, b: TriangleCorner, x: number, y: number): boolean {
  const doubleArea = doubleSignedArea(a, b, x, y);
  const isOnEdge = doubleArea === 0;
  if (!isOnEdge) return doubleArea > 0;
  // A point on the edge belongs to only one of the two triangles there.
  return b.y > a.y || (b.y === a.y && b.x < a.x);
}
