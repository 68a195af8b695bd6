import type { MeshElement } from '#engine';

const BYTES_PER_PIXEL = 4;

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
    const corner = (i: number): Corner => [
      x + positions[i * 2]! * scale,
      y + positions[i * 2 + 1]! * scale,
      uvs[i * 2]! * sheet.width,
      uvs[i * 2 + 1]! * sheet.height,
    ];
    for (let i = 0; i < indices.length; i += 3)
      this.triangle(corner(indices[i]!), corner(indices[i + 1]!), corner(indices[i + 2]!), sheet);
  }

  private triangle(a: Corner, b: Corner, c: Corner, sheet: PixelCanvas): void {
    const area = edgeFunction(a, b, c[0], c[1]);
    if (Math.abs(area) < 0.01) return;
    if (area < 0) {
      this.triangle(a, c, b, sheet);
      return;
    }
    const left = Math.max(0, Math.floor(Math.min(a[0], b[0], c[0])));
    const right = Math.min(this.width - 1, Math.ceil(Math.max(a[0], b[0], c[0])));
    const top = Math.max(0, Math.floor(Math.min(a[1], b[1], c[1])));
    const bottom = Math.min(this.height - 1, Math.ceil(Math.max(a[1], b[1], c[1])));
    // A pixel exactly on the edge between two triangles is drawn by only one of them.
    const [ownA, ownB, ownC] = [ownsEdge(b, c), ownsEdge(c, a), ownsEdge(a, b)];
    for (let row = top; row <= bottom; row++) {
      for (let column = left; column <= right; column++) {
        const [x, y] = [column + 0.5, row + 0.5];
        const [weightA, weightB, weightC] = [
          edgeFunction(b, c, x, y),
          edgeFunction(c, a, x, y),
          edgeFunction(a, b, x, y),
        ];
        if (weightA < 0 || weightB < 0 || weightC < 0) continue;
        if ((weightA === 0 && !ownA) || (weightB === 0 && !ownB) || (weightC === 0 && !ownC)) continue;
        const u = (a[2] * weightA + b[2] * weightB + c[2] * weightC) / area;
        const v = (a[3] * weightA + b[3] * weightB + c[3] * weightC) / area;
        this.blendPixel((row * this.width + column) * BYTES_PER_PIXEL, sheet, u - 0.5, v - 0.5);
      }
    }
  }

  /**
   * Draws a point of the sheet over a pixel. The colour is interpolated between the four nearest pixels of the sheet.
   */
  private blendPixel(targetStart: number, sheet: PixelCanvas, u: number, v: number): void {
    const [column, row] = [Math.floor(u), Math.floor(v)];
    const [right, down] = [u - column, v - row];
    const color = [0, 0, 0, 0];
    for (const [x, y, share] of [
      [0, 0, (1 - right) * (1 - down)],
      [1, 0, right * (1 - down)],
      [0, 1, (1 - right) * down],
      [1, 1, right * down],
    ] as const) {
      if (share === 0) continue;
      const sourceStart = ((row + y) * sheet.width + column + x) * BYTES_PER_PIXEL;
      const alpha = ((sheet.pixels[sourceStart + 3] ?? 0) / 255) * share;
      for (let i = 0; i < 3; i++) color[i]! += (sheet.pixels[sourceStart + i] ?? 0) * alpha;
      color[3]! += alpha;
    }
    const { pixels } = this;
    const backgroundAlpha = (pixels[targetStart + 3]! / 255) * (1 - color[3]!);
    const alpha = backgroundAlpha + color[3]!;
    if (alpha === 0) return;
    for (let i = 0; i < 3; i++)
      pixels[targetStart + i] = Math.round((color[i]! + pixels[targetStart + i]! * backgroundAlpha) / alpha);
    pixels[targetStart + 3] = Math.round(alpha * 255);
  }
}

type Corner = readonly [x: number, y: number, u: number, v: number];

/** Positive on one side of the line from a to b, negative on the other, and larger at a greater distance. */
function edgeFunction(a: Corner, b: Corner, x: number, y: number): number {
  return (b[0] - a[0]) * (y - a[1]) - (b[1] - a[1]) * (x - a[0]);
}

function ownsEdge(a: Corner, b: Corner): boolean {
  return b[1] > a[1] || (b[1] === a[1] && b[0] < a[0]);
}
