import type { MeshElement } from '#engine';

const BYTES_PER_PIXEL = 4;

/** A corner of a triangle: its position on the canvas, and the position of its texture on the sheet. */
interface Corner {
  readonly x: number;
  readonly y: number;
  readonly sheetX: number;
  readonly sheetY: number;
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

  private drawTriangle(a: Corner, b: Corner, c: Corner, sheet: PixelCanvas): void {
    const area = edgeFunction(a, b, c.x, c.y);
    const isTooThin = Math.abs(area) < 0.01;
    if (isTooThin) return;
    const isClockwise = area > 0;
    if (isClockwise) this.fillTriangle(a, b, c, sheet);
    else this.fillTriangle(a, c, b, sheet);
  }

  /** Fills a triangle with its part of the sheet. The corners must be in clockwise order. */
  private fillTriangle(a: Corner, b: Corner, c: Corner, sheet: PixelCanvas): void {
    // The sum of the weights is the same at every point. At the third corner, the first two weights are 0.
    const weightSum = edgeFunction(a, b, c.x, c.y);
    const left = Math.max(0, Math.floor(Math.min(a.x, b.x, c.x)));
    const right = Math.min(this.width - 1, Math.ceil(Math.max(a.x, b.x, c.x)));
    const top = Math.max(0, Math.floor(Math.min(a.y, b.y, c.y)));
    const bottom = Math.min(this.height - 1, Math.ceil(Math.max(a.y, b.y, c.y)));
    for (let row = top; row <= bottom; row++) {
      for (let column = left; column <= right; column++) {
        // The centre of the pixel decides.
        const weights = cornerWeights(a, b, c, column + 0.5, row + 0.5);
        if (!weights) continue;
        const [weightA, weightB, weightC] = weights;
        const sheetX = (a.sheetX * weightA + b.sheetX * weightB + c.sheetX * weightC) / weightSum;
        const sheetY = (a.sheetY * weightA + b.sheetY * weightB + c.sheetY * weightC) / weightSum;
        this.blendPixel(column, row, sheet.colorAt(sheetX, sheetY));
      }
    }
  }

  /** Mixes the four pixels around a position. The result is premultiplied, and its alpha is between 0 and 1. */
  private colorAt(x: number, y: number): readonly number[] {
    // The distances count from the centre of each pixel, which is half a pixel from its corner.
    const left = Math.floor(x - 0.5);
    const top = Math.floor(y - 0.5);
    const rightShare = x - 0.5 - left;
    const bottomShare = y - 0.5 - top;
    const neighbours = [
      { column: left, row: top, share: (1 - rightShare) * (1 - bottomShare) },
      { column: left + 1, row: top, share: rightShare * (1 - bottomShare) },
      { column: left, row: top + 1, share: (1 - rightShare) * bottomShare },
      { column: left + 1, row: top + 1, share: rightShare * bottomShare },
    ];
    const mixedColor = [0, 0, 0, 0];
    for (const { column, row, share } of neighbours) {
      const pixelStart = (row * this.width + column) * BYTES_PER_PIXEL;
      // The more transparent a pixel is, the less its colour counts.
      const weight = ((this.pixels[pixelStart + 3] ?? 0) / 255) * share;
      for (let i = 0; i < 3; i++) mixedColor[i]! += (this.pixels[pixelStart + i] ?? 0) * weight;
      mixedColor[3]! += weight;
    }
    return mixedColor;
  }

  /**
   * Draws a colour over a pixel. The colour is premultiplied, and its alpha is between 0 and 1. The pixels of the canvas
   * are not premultiplied, and their alpha is between 0 and 255.
   */
  private blendPixel(column: number, row: number, color: readonly number[]): void {
    const { pixels } = this;
    const pixelStart = (row * this.width + column) * BYTES_PER_PIXEL;
    const colorAlpha = color[3]!;
    // The share of the old pixel that can still be seen through the colour.
    const backgroundShare = (pixels[pixelStart + 3]! / 255) * (1 - colorAlpha);
    const alpha = backgroundShare + colorAlpha;
    // Nothing is visible, and the colours can't be divided by 0.
    if (alpha === 0) return;
    for (let i = 0; i < 3; i++) {
      const background = pixels[pixelStart + i]! * backgroundShare;
      pixels[pixelStart + i] = Math.round((color[i]! + background) / alpha);
    }
    pixels[pixelStart + 3] = Math.round(alpha * 255);
  }
}

/**
 * Returns how much each corner of a triangle counts at a point inside, or null if the point is outside. The closer the
 * point is to a corner, the farther it is from the opposite edge.
 */
function cornerWeights(
  a: Corner,
  b: Corner,
  c: Corner,
  x: number,
  y: number,
): readonly [number, number, number] | null {
  const weightA = edgeFunction(b, c, x, y);
  const weightB = edgeFunction(c, a, x, y);
  const weightC = edgeFunction(a, b, x, y);
  const isInside =
    isOnInnerSide(weightA, b, c) && isOnInnerSide(weightB, c, a) && isOnInnerSide(weightC, a, b);
  return isInside ? [weightA, weightB, weightC] : null;
}

/** Positive on one side of the line from a to b, negative on the other, and larger at a greater distance. */
function edgeFunction(a: Corner, b: Corner, x: number, y: number): number {
  return (b.x - a.x) * (y - a.y) - (b.y - a.y) * (x - a.x);
}

/**
 * Whether a point is on the inner side of the edge from a to b. `distance` is the result of `edgeFunction`. A point on
 * the edge belongs to only one of the two triangles there.
 */
function isOnInnerSide(distance: number, a: Corner, b: Corner): boolean {
  const ownsEdge = b.y > a.y || (b.y === a.y && b.x < a.x);
  return distance > 0 || (distance === 0 && ownsEdge);
}
