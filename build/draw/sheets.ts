import { losslessCompressPng } from '@napi-rs/image';
import { MaxRectsPacker, Rectangle } from 'maxrects-packer';
import type { SheetKind } from './colors.ts';
import { hasGradients, reduceColors, splitByColor } from './colors.ts';
import type { Bitmap } from './rasterize.ts';
import { pixelValues } from './rasterize.ts';

/** WebP files are smaller, but mini-game platforms only support PNG. */
export type SheetType = 'webp' | 'png';

export interface Sheets {
  /** Contents of the image files. */
  readonly images: readonly Buffer[];
  /** Position of each bitmap, in the order of the bitmaps. */
  readonly areas: readonly SheetArea[];
}

export interface SheetArea {
  readonly sheet: number;
  readonly frame: readonly [x: number, y: number, width: number, height: number];
}

/**
 * All phones support textures of 2048 pixels. Narrow sheets keep similar pictures together and need fewer colours,
 * which makes the files smaller. A larger bitmap gets a sheet of its own.
 */
const MAX_SHEET_WIDTH_PX = 1024;
const MAX_SHEET_HEIGHT_PX = 2048;
/** Pixels around each bitmap that repeat its edge. They prevent neighbours from showing through. */
const BORDER_PX = 1;
const BYTES_PER_PIXEL = 4;

export interface SheetOptions {
  readonly type?: SheetType;
  readonly maxWidth?: number;
  /** Whether each bitmap is stretched in the game. */
  readonly stretched?: readonly boolean[];
  /** Puts all bitmaps on one sheet if they fit, whatever their colours. */
  readonly keepTogether?: boolean;
}

/** Packs bitmaps into as few sheets as possible. A sheet with too many colours is split. */
export async function packSheets(
  bitmaps: readonly Bitmap[],
  { type = 'webp', maxWidth = MAX_SHEET_WIDTH_PX, stretched = [], keepTogether = false }: SheetOptions = {},
): Promise<Sheets> {
  // Each kind gets sheets of its own.
  const kinds = bitmaps.map((bitmap, i): SheetKind => {
    if (keepTogether) return 'plain';
    if (stretched[i]) return 'stretched';
    return hasGradients(bitmap) ? 'gradient' : 'plain';
  });
  const encodeSheetsOfKind = (kind: SheetKind) => {
    const ofThisKind = bitmaps.filter((_, i) => kinds[i] === kind);
    return packAndEncodeSheets(ofThisKind, { type, kind, maxWidth, keepTogether });
  };
  const groups = [
    encodeSheetsOfKind('plain'),
    encodeSheetsOfKind('gradient'),
    encodeSheetsOfKind('stretched'),
  ];
  const sheets = (await Promise.all(groups)).flat();
  const areas = areasByBitmap(sheets);
  const images = sheets.map(({ image }) => image);
  return {
    images: type === 'png' ? await Promise.all(images.map((image) => losslessCompressPng(image))) : images,
    areas: bitmaps.map((bitmap) => areas.get(bitmap)!),
  };
}

/** Returns where each bitmap is on the sheets. */
function areasByBitmap(sheets: readonly EncodedSheet[]): ReadonlyMap<Bitmap, SheetArea> {
  const areas = new Map<Bitmap, SheetArea>();
  for (const [sheetIndex, { bitmaps }] of sheets.entries()) {
    for (const { bitmap, x, y } of bitmaps)
      areas.set(bitmap, { sheet: sheetIndex, frame: [x, y, bitmap.width, bitmap.height] });
  }
  return areas;
}

interface EncodingOptions {
  readonly type: SheetType;
  readonly kind: SheetKind;
  readonly maxWidth: number;
  /** Whether a sheet with too many colours stays as it is, instead of being split. */
  readonly keepTogether: boolean;
}

/** Packs bitmaps into sheets, and reduces the colours of each sheet. */
async function packAndEncodeSheets(
  bitmaps: readonly Bitmap[],
  options: EncodingOptions,
): Promise<EncodedSheet[]> {
  const sheets = packBitmaps(bitmaps, options.maxWidth);
  const encodedSheets = await Promise.all(sheets.map((sheet) => encodeSheet(sheet, options)));
  return encodedSheets.flat();
}

/** Reduces the colours of a sheet. Returns several sheets if one would need too many colours. */
async function encodeSheet(sheet: PackedSheet, options: EncodingOptions): Promise<EncodedSheet[]> {
  const { bitmaps } = sheet;
  const { image, hadTooManyColors } = await reduceColors(sheet, options);
  const shouldSplit = hadTooManyColors && bitmaps.length > 1 && !options.keepTogether;
  if (!shouldSplit) return [{ image, bitmaps }];
  // Each half is packed and encoded like a new group, so it can be split again.
  const halves = splitByColor(bitmaps.map(({ bitmap }) => bitmap));
  const sheetsOfHalves = await Promise.all(halves.map((half) => packAndEncodeSheets(half, options)));
  return sheetsOfHalves.flat();
}

interface EncodedSheet {
  readonly image: Buffer;
  readonly bitmaps: readonly PlacedBitmap[];
}

interface PackedSheet extends Canvas {
  readonly bitmaps: readonly PlacedBitmap[];
}

interface PlacedBitmap {
  readonly bitmap: Bitmap;
  readonly x: number;
  readonly y: number;
}

/** Arranges bitmaps on as few sheets as possible, and copies their pixels there. */
function packBitmaps(bitmaps: readonly Bitmap[], maxWidth: number): PackedSheet[] {
  // The sheets can have any width and height, not only powers of two.
  const options = { smart: true, pot: false, square: false };
  const padding = 0;
  const packer = new MaxRectsPacker<BitmapArea>(maxWidth, MAX_SHEET_HEIGHT_PX, padding, options);
  packer.addArray(bitmaps.map((bitmap) => new BitmapArea(bitmap)));
  return packer.bins.map(({ width, height, rects: areas }) => {
    const placedBitmaps = areas.map((area) => area.placedBitmap());
    return createSheet(width, height, placedBitmaps);
  });
}

/** The rectangle that a bitmap needs with its border. The packer sets the position. */
class BitmapArea extends Rectangle {
  constructor(private readonly bitmap: Bitmap) {
    super(bitmap.width + 2 * BORDER_PX, bitmap.height + 2 * BORDER_PX);
  }

  placedBitmap(): PlacedBitmap {
    return { bitmap: this.bitmap, x: this.x + BORDER_PX, y: this.y + BORDER_PX };
  }
}

/** Creates a sheet, and copies the bitmaps to their positions on it. */
function createSheet(width: number, height: number, bitmaps: readonly PlacedBitmap[]): PackedSheet {
  const sheet = { width, height, data: new Uint8Array(width * height * BYTES_PER_PIXEL), bitmaps };
  for (const { bitmap, x, y } of bitmaps) copyWithBorder(bitmap, sheet, x, y);
  return sheet;
}

export type Canvas = Pick<Bitmap, 'width' | 'height' | 'data'>;

/** Copies a bitmap to a position on the canvas, and repeats its edges around it. */
function copyWithBorder(bitmap: Bitmap, canvas: Canvas, x: number, y: number): void {
  const { width, height } = bitmap;
  const source = pixelValues(bitmap.data);
  const target = pixelValues(canvas.data);
  for (let row = -BORDER_PX; row < height + BORDER_PX; row++) {
    for (let column = -BORDER_PX; column < width + BORDER_PX; column++) {
      // In the border, the nearest pixel of the bitmap is used.
      const sourceRow = Math.min(Math.max(row, 0), height - 1);
      const sourceColumn = Math.min(Math.max(column, 0), width - 1);
      const pixel = source[sourceRow * width + sourceColumn]!;
      target[(y + row) * canvas.width + x + column] = pixel;
    }
  }
}
