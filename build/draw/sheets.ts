import { losslessCompressPng } from '@napi-rs/image';
import { MaxRectsPacker, Rectangle } from 'maxrects-packer';
import type { Grain } from './colors.ts';
import { flows, halves, inFewColors } from './colors.ts';
import type { Bitmap } from './rasterize.ts';

/** Pages take the lighter one, mini-game runtimes only the other. */
export type SheetType = 'webp' | 'png';

export interface Sheets {
  /** The sheets as files, to be written wherever the caller keeps them. */
  readonly images: readonly Buffer[];
  /** Where each bitmap lies, in the order in which they came. */
  readonly areas: readonly SheetArea[];
}

export interface SheetArea {
  readonly sheet: number;
  readonly frame: readonly [x: number, y: number, width: number, height: number];
}

/**
 * Every phone takes textures of twice this width. On narrow ones, pictures that look alike lie nearer to each other,
 * and fewer share the colours: their files weigh less. A bitmap that is larger gets a sheet of its own.
 */
const MAX_WIDTH = 1024;
const MAX_HEIGHT = 2048;
/** Pixels around each bitmap that repeat its edge, so that no neighbour shines in. */
const RIM = 1;
const BYTES = 4;

export interface SheetOptions {
  readonly type?: SheetType;
  readonly maxWidth?: number;
  /** Which bitmaps get stretched: a grain would become visible there. */
  readonly stretched?: readonly boolean[];
  /** All of them have to lie on one sheet. */
  readonly together?: boolean;
}

/** Lays bitmaps on as few sheets as possible, and on more where they have too many colours for one. */
export async function packSheets(
  bitmaps: readonly Bitmap[],
  { type = 'webp', maxWidth = MAX_WIDTH, stretched = [], together = false }: SheetOptions = {},
): Promise<Sheets> {
  const paint = async (bitmaps: readonly Bitmap[], grain: Grain): Promise<Painted[]> => {
    const sheets = layOut(bitmaps, maxWidth).map(async (sheet) => {
      const { image, isFaithful } = await inFewColors(sheet, { type, grain });
      if (isFaithful || together || sheet.bitmaps.length === 1) return [{ image, bitmaps: sheet.bitmaps }];
      const parts = halves(sheet.bitmaps.map(({ bitmap }) => bitmap));
      return (await Promise.all(parts.map((part) => paint(part, grain)))).flat();
    });
    return (await Promise.all(sheets)).flat();
  };
  const kinds = bitmaps.map((bitmap, i) => {
    if (together) return 'plain';
    return stretched[i] ? 'stretched' : flows(bitmap) ? 'flowing' : 'plain';
  });
  const groups = (['plain', 'flowing', 'stretched'] as const).map((kind) =>
    paint(
      bitmaps.filter((_, i) => kinds[i] === kind),
      kind === 'flowing' ? 'fine' : 'none',
    ),
  );
  const sheets = (await Promise.all(groups)).flat();
  const areas = new Map(
    sheets.flatMap(({ bitmaps }, sheet) =>
      bitmaps.map(({ bitmap, x, y }): [Bitmap, SheetArea] => [
        bitmap,
        { sheet, frame: [x, y, bitmap.width, bitmap.height] },
      ]),
    ),
  );
  const images = sheets.map(({ image }) => image);
  return {
    images: type === 'png' ? await Promise.all(images.map((image) => losslessCompressPng(image))) : images,
    areas: bitmaps.map((bitmap) => areas.get(bitmap)!),
  };
}

interface Painted {
  readonly image: Buffer;
  readonly bitmaps: readonly Laid[];
}

interface Laid {
  readonly bitmap: Bitmap;
  readonly x: number;
  readonly y: number;
}

/** As few sheets as possible, with what lies on them. */
function layOut(bitmaps: readonly Bitmap[], maxWidth: number): (Canvas & { bitmaps: Laid[] })[] {
  const packer = new MaxRectsPacker<Rectangle>(maxWidth, MAX_HEIGHT, 0, {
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
    const sheet = { width, height, data: new Uint8Array(width * height * BYTES) };
    const laid = rects.map((rectangle) => {
      const bitmap = bitmapOf.get(rectangle)!;
      const [x, y] = [rectangle.x + RIM, rectangle.y + RIM];
      stamp(bitmap, sheet, x, y);
      return { bitmap, x, y };
    });
    return { ...sheet, bitmaps: laid };
  });
}

export type Canvas = Pick<Bitmap, 'width' | 'height' | 'data'>;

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
