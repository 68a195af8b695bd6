import { MaxRectsPacker, Rectangle } from 'maxrects-packer';
import sharp from 'sharp';
import type { Bitmap } from './rasterize.ts';

export interface Sheets {
  /** The sheets as WebP files, to be written wherever the caller keeps them. */
  readonly images: readonly Buffer[];
  /** Where each bitmap lies, in the order in which they came. */
  readonly places: readonly SheetPlace[];
}

export interface SheetPlace {
  readonly sheet: number;
  readonly frame: readonly [x: number, y: number, width: number, height: number];
}

/** Every phone takes textures of this size. A bitmap that is larger gets a sheet of its own. */
const MAX_SIZE = 2048;
/** Pixels around each bitmap that repeat its edge, so that no neighbour shines in. */
const RIM = 1;
const BYTES = 4;

/** Lays bitmaps on as few sheets as possible. */
export async function packSheets(
  bitmaps: readonly Bitmap[],
  { maxSize = MAX_SIZE }: { readonly maxSize?: number } = {},
): Promise<Sheets> {
  const packer = new MaxRectsPacker<Rectangle>(maxSize, maxSize, 0, {
    smart: true,
    pot: false,
    square: false,
  });
  const rectangles = bitmaps.map(({ width, height }) => new Rectangle(width + 2 * RIM, height + 2 * RIM));
  packer.addArray([...rectangles]);

  const sheetOf = new Map(
    packer.bins.flatMap((bin, sheet) => bin.rects.map((rect) => [rect, sheet] as const)),
  );
  const canvases = packer.bins.map(({ width, height }) => ({
    width,
    height,
    data: new Uint8Array(width * height * BYTES),
  }));
  const places = bitmaps.map((bitmap, i): SheetPlace => {
    const rectangle = rectangles[i]!;
    const sheet = sheetOf.get(rectangle)!;
    const [x, y] = [rectangle.x + RIM, rectangle.y + RIM];
    stamp(bitmap, canvases[sheet]!, x, y);
    return { sheet, frame: [x, y, bitmap.width, bitmap.height] };
  });
  return { images: await Promise.all(canvases.map(encode)), places };
}

type Canvas = Pick<Bitmap, 'width' | 'height' | 'data'>;

/** Copies a bitmap with its edges repeated around it. */
function stamp(bitmap: Bitmap, canvas: Canvas, x: number, y: number): void {
  for (let row = -RIM; row < bitmap.height + RIM; row++) {
    const from = Math.min(Math.max(row, 0), bitmap.height - 1) * bitmap.width * BYTES;
    const line = bitmap.data.subarray(from, from + bitmap.width * BYTES);
    const to = ((y + row) * canvas.width + x) * BYTES;
    canvas.data.set(line, to);
    for (let i = 1; i <= RIM; i++) {
      canvas.data.set(line.subarray(0, BYTES), to - i * BYTES);
      canvas.data.set(line.subarray(-BYTES), to + line.length + (i - 1) * BYTES);
    }
  }
}

function encode({ width, height, data }: Canvas): Promise<Buffer> {
  return sharp(data, { raw: { width, height, channels: BYTES } })
    .webp({ quality: 92, alphaQuality: 100, smartSubsample: true, effort: 3 })
    .toBuffer();
}
