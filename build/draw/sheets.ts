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

export interface SheetOptions {
  readonly maxSize?: number;
  /** Which bitmaps may not lose anything: stretching makes the traces of packing visible. */
  readonly exact?: readonly boolean[];
}

interface Sheet extends Canvas {
  readonly exact: boolean;
}

/** Lays bitmaps on as few sheets as possible. */
export async function packSheets(
  bitmaps: readonly Bitmap[],
  { maxSize = MAX_SIZE, exact = [] }: SheetOptions = {},
): Promise<Sheets> {
  const places = new Map<Bitmap, SheetPlace>();
  const sheets = [false, true].flatMap((wanted) => {
    const own = bitmaps.filter((_, i) => (exact[i] ?? false) === wanted);
    return layOut(own, maxSize, wanted);
  });
  for (const [sheet, { bitmaps }] of sheets.entries()) {
    for (const { bitmap, x, y } of bitmaps) {
      places.set(bitmap, { sheet, frame: [x, y, bitmap.width, bitmap.height] });
    }
  }
  return {
    images: await Promise.all(sheets.map(encode)),
    places: bitmaps.map((bitmap) => places.get(bitmap)!),
  };
}

interface Laid {
  readonly bitmap: Bitmap;
  readonly x: number;
  readonly y: number;
}

/** Sheets of one kind, with what lies on them. */
function layOut(
  bitmaps: readonly Bitmap[],
  maxSize: number,
  exact: boolean,
): (Sheet & { bitmaps: Laid[] })[] {
  const packer = new MaxRectsPacker<Rectangle>(maxSize, maxSize, 0, {
    smart: true,
    pot: false,
    square: false,
  });
  const bitmapOf = new Map(
    bitmaps.map(
      (bitmap) => [new Rectangle(bitmap.width + 2 * RIM, bitmap.height + 2 * RIM), bitmap] as const,
    ),
  );
  packer.addArray([...bitmapOf.keys()]);
  return packer.bins.map(({ width, height, rects }) => {
    const sheet = { width, height, exact, data: new Uint8Array(width * height * BYTES) };
    const laid = rects.map((rectangle) => {
      const bitmap = bitmapOf.get(rectangle)!;
      const [x, y] = [rectangle.x + RIM, rectangle.y + RIM];
      stamp(bitmap, sheet, x, y);
      return { bitmap, x, y };
    });
    return { ...sheet, bitmaps: laid };
  });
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

function encode({ width, height, data, exact }: Sheet): Promise<Buffer> {
  const quality = exact
    ? { nearLossless: true, quality: 60, effort: 4 }
    : { quality: 92, alphaQuality: 100, smartSubsample: true, effort: 3 };
  return sharp(data, { raw: { width, height, channels: BYTES } })
    .webp(quality)
    .toBuffer();
}
