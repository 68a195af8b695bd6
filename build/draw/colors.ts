import sharp from 'sharp';
import type { Bitmap } from './rasterize.ts';
import type { Canvas, SheetType } from './sheets.ts';

const BYTES_PER_PIXEL = 4;

/** Minimum similarity of a sheet to its drawings. */
const MIN_SIGNAL_TO_NOISE_DB = 38;

/** How the colours of a sheet are reduced. */
interface ColorReduction {
  /** From 0 to 100. Below 100, a sheet gets fewer colours than possible if more would hardly be noticeable. */
  readonly quality: number;
  /**
   * How strongly missing colours are imitated with a fine pattern, from 0 to 1. It makes gradients smoother, but the files
   * larger.
   */
  readonly dithering: number;
  /** A pixel is wrong if its alpha, red, green or blue differ by more than this. */
  readonly maxChannelError: number;
  readonly wrongPixelsLimit: number;
}

const plainColorReduction: ColorReduction = {
  quality: 90,
  dithering: 0,
  maxChannelError: 18,
  wrongPixelsLimit: 600,
};

/** What the pictures of a sheet have in common. */
export type SheetKind = keyof typeof colorReductions;

const colorReductions = {
  plain: plainColorReduction,
  gradient: { ...plainColorReduction, dithering: 0.5 },
  // In the game, each pixel of these pictures can cover a large area. A pattern would be visible there, and small
  // differences in colour would turn gradients into stripes.
  stretched: { quality: 100, dithering: 0, maxChannelError: 6, wrongPixelsLimit: 300 },
} satisfies Record<string, ColorReduction>;

interface PaletteOptions {
  readonly type: SheetType;
  readonly kind: SheetKind;
}

/**
 * Reduces a sheet to 256 colours, which halves its file size. Drawings have few colours, so the difference is rarely
 * visible.
 */
export async function reduceColors(sheet: Canvas, { type, kind }: PaletteOptions) {
  const reduction = colorReductions[kind];
  const palettePng = await encodeWithPalette(sheet, reduction);
  const image = type === 'png' ? palettePng : await sharp(palettePng).webp({ lossless: true }).toBuffer();
  const reducedData = await sharp(palettePng).ensureAlpha().raw().toBuffer();
  return { image, hadTooManyColors: !looksEqual(sheet, reducedData, reduction) };
}

function encodeWithPalette(
  { width, height, data }: Canvas,
  { quality, dithering }: ColorReduction,
): Promise<Buffer> {
  return sharp(data, { raw: { width, height, channels: BYTES_PER_PIXEL } })
    .png({
      palette: true,
      quality,
      dither: dithering,
      effort: 7,
      compressionLevel: 9,
    })
    .toBuffer();
}

/** Whether the difference between a picture and its reduced version is hardly visible. */
function looksEqual(
  sheet: Canvas,
  reducedData: Uint8Array,
  { maxChannelError, wrongPixelsLimit }: ColorReduction,
): boolean {
  return (
    signalToNoiseDb(sheet.data, reducedData) >= MIN_SIGNAL_TO_NOISE_DB &&
    countWrongPixels(sheet, reducedData, maxChannelError) < wrongPixelsLimit
  );
}

/** Counts wrong pixels inside plain areas and even gradients. Along lines they are not noticeable. */
function countWrongPixels({ width, data }: Canvas, reducedData: Uint8Array, maxChannelError: number): number {
  const rowBytes = width * BYTES_PER_PIXEL;
  let count = 0;
  for (let i = rowBytes; i < data.length; i += BYTES_PER_PIXEL) {
    const hasEqualNeighbour =
      arePixelsEqual(data, i, i - BYTES_PER_PIXEL) || arePixelsEqual(data, i, i - rowBytes);
    if (hasEqualNeighbour && channelErrorAt(data, reducedData, i) > maxChannelError) count++;
  }
  return count;
}

function arePixelsEqual(data: Uint8Array, one: number, other: number): boolean {
  for (let i = 0; i < BYTES_PER_PIXEL; i++) {
    if (data[one + i] !== data[other + i]) return false;
  }
  return true;
}

/** Returns the largest difference in alpha, red, green or blue. The more transparent a pixel is, the less its colour counts. */
function channelErrorAt(original: Uint8Array, reduced: Uint8Array, pixelStart: number): number {
  const alpha = original[pixelStart + 3]!;
  let maxColorDifference = 0;
  for (let i = pixelStart; i < pixelStart + 3; i++)
    maxColorDifference = Math.max(maxColorDifference, Math.abs(original[i]! - reduced[i]!));
  const alphaDifference = Math.abs(alpha - reduced[pixelStart + 3]!);
  return Math.max(alphaDifference, (maxColorDifference * alpha) / 255);
}

/**
 * Compares the errors in a reduced picture with the strongest possible signal, which is 255 everywhere. Pixels that are
 * transparent in both pictures don't count.
 */
function signalToNoiseDb(original: Uint8Array, reduced: Uint8Array): number {
  let signal = 0;
  let noise = 0;
  for (let pixelStart = 0; pixelStart < original.length; pixelStart += BYTES_PER_PIXEL) {
    const alpha = original[pixelStart + 3]!;
    const reducedAlpha = reduced[pixelStart + 3]!;
    const isTransparent = alpha === 0 && reducedAlpha === 0;
    if (isTransparent) continue;
    for (let i = pixelStart; i < pixelStart + 3; i++) {
      // The more transparent a colour is, the less its brightness counts.
      const error = (original[i]! * alpha - reduced[i]! * reducedAlpha) / 255;
      noise += error ** 2;
      signal += 255 ** 2;
    }
  }
  // The tiny summand prevents a division by 0 if the pictures are equal.
  return 10 * Math.log10(signal / (noise + 1e-9));
}

/** Neighbouring pixels in a gradient differ by less than this, those at an edge by more. */
const MAX_GRADIENT_STEP = 5;
/** If more than this share of a picture is a gradient, steps between its colours would be visible. */
const MIN_GRADIENT_SHARE = 0.1;

/** Whether a picture has large gradients, such as a sky or a glow. Most drawings consist of plain areas and lines. */
export function hasGradients({ width, height, data }: Bitmap): boolean {
  let [gradientPixels, visiblePixels] = [0, 0];
  for (let y = 1; y < height; y++) {
    for (let x = 1; x < width; x++) {
      const pixelStart = (y * width + x) * BYTES_PER_PIXEL;
      if (data[pixelStart + 3] === 0) continue;
      visiblePixels++;
      const leftPixel = pixelStart - BYTES_PER_PIXEL;
      const upperPixel = pixelStart - width * BYTES_PER_PIXEL;
      if (isGradientStep(data, pixelStart, leftPixel) || isGradientStep(data, pixelStart, upperPixel))
        gradientPixels++;
    }
  }
  return gradientPixels > visiblePixels * MIN_GRADIENT_SHARE;
}

function isGradientStep(data: Uint8Array, one: number, other: number): boolean {
  let maxDifference = 0;
  for (let i = 0; i < BYTES_PER_PIXEL; i++)
    maxDifference = Math.max(maxDifference, Math.abs(data[one + i]! - data[other + i]!));
  return maxDifference > 0 && maxDifference < MAX_GRADIENT_STEP;
}

type RgbColor = readonly [red: number, green: number, blue: number];

/** Splits bitmaps into two groups with similar colours, so that each group needs fewer colours. */
export function splitByColor(bitmaps: readonly Bitmap[]): [Bitmap[], Bitmap[]] {
  const colors = new Map(bitmaps.map((bitmap) => [bitmap, meanColor(bitmap)]));
  const channel = mostVariedChannel([...colors.values()]);
  const brightnessOf = (bitmap: Bitmap) => colors.get(bitmap)![channel]!;
  return halveByArea(bitmaps.toSorted((one, other) => brightnessOf(one) - brightnessOf(other)));
}

/** Returns the index of the channel (red, green or blue) in which the colours differ most. */
function mostVariedChannel(colors: readonly RgbColor[]): number {
  const ranges = [0, 1, 2].map((channel) => {
    const values = colors.map((color) => color[channel]!);
    return Math.max(...values) - Math.min(...values);
  });
  return ranges.indexOf(Math.max(...ranges));
}

/** Splits a list into two groups that cover similar areas. Each group gets at least one bitmap. */
function halveByArea(bitmaps: readonly Bitmap[]): [Bitmap[], Bitmap[]] {
  const firstGroup = bitmaps.slice(0, 1);
  const secondGroup = bitmaps.slice(1);
  while (secondGroup.length > 1 && totalArea(firstGroup) < totalArea(secondGroup))
    firstGroup.push(secondGroup.shift()!);
  return [firstGroup, secondGroup];
}

function totalArea(bitmaps: readonly Bitmap[]): number {
  return bitmaps.reduce((sum, { width, height }) => sum + width * height, 0);
}

/** Mean red, green and blue. The more transparent a pixel is, the less it counts. */
function meanColor({ data }: Bitmap): RgbColor {
  // Not quite 0, so that an empty picture doesn't cause a division by 0.
  let [red, green, blue, totalAlpha] = [0, 0, 0, 1e-9];
  for (let pixelStart = 0; pixelStart < data.length; pixelStart += BYTES_PER_PIXEL) {
    const alpha = data[pixelStart + 3]!;
    red += data[pixelStart]! * alpha;
    green += data[pixelStart + 1]! * alpha;
    blue += data[pixelStart + 2]! * alpha;
    totalAlpha += alpha;
  }
  return [red / totalAlpha, green / totalAlpha, blue / totalAlpha];
}
