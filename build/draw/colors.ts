import sharp from 'sharp';
import type { Bitmap } from './rasterize.ts';
import type { Canvas, SheetType } from './sheets.ts';

const BYTES_PER_PIXEL = 4;

/** How near a sheet must be to its drawings, as a signal-to-noise ratio in decibels. */
const MIN_SIGNAL_TO_NOISE_DB = 38;

/** A plain colour may be off by so much in its red, green or blue, or else in fewer pixels than anybody sees. */
const MAX_CHANNEL_ERROR = 18;
const VISIBLE_PIXEL_COUNT = 600;

/** What stands in for colours that a sheet lacks: a grain where colours flow, which weighs much, or nothing. */
export type Dithering = 'none' | 'fine';

interface PaletteOptions {
  readonly type: SheetType;
  readonly dithering: Dithering;
}

/** Drawings have few colours: with 256 for a sheet its file takes half the room, and nobody sees it. */
export async function reduceColors(sheet: Canvas, { type, dithering }: PaletteOptions) {
  const { width, height, data } = sheet;
  const png = await sharp(data, { raw: { width, height, channels: BYTES_PER_PIXEL } })
    .png({
      palette: true,
      quality: 90,
      dither: dithering === 'fine' ? 0.5 : 0,
      effort: 7,
      compressionLevel: 9,
    })
    .toBuffer();
  const reduced = await sharp(png).ensureAlpha().raw().toBuffer();
  return {
    image: type === 'png' ? png : await sharp(png).webp({ lossless: true }).toBuffer(),
    isFaithful:
      signalToNoiseDb(data, reduced) >= MIN_SIGNAL_TO_NOISE_DB &&
      countWrongPixels(data, reduced) < VISIBLE_PIXEL_COUNT,
  };
}

/** How many pixels of plain areas have got another colour. Nobody sees it along a line, but does in an area. */
function countWrongPixels(one: Uint8Array, other: Uint8Array): number {
  let count = 0;
  for (let pixelStart = BYTES_PER_PIXEL; pixelStart < one.length; pixelStart += BYTES_PER_PIXEL) {
    const alpha = one[pixelStart + 3]!;
    if (alpha === 0) continue;
    let [isPlain, isWrong] = [alpha === one[pixelStart - 1], false];
    for (let i = pixelStart; i < pixelStart + 3; i++) {
      isPlain &&= one[i] === one[i - BYTES_PER_PIXEL];
      isWrong ||= Math.abs(one[i]! - other[i]!) * alpha > MAX_CHANNEL_ERROR * 255;
    }
    if (isPlain && isWrong) count++;
  }
  return count;
}

/** Compares two pictures where either shows anything. */
function signalToNoiseDb(one: Uint8Array, other: Uint8Array): number {
  let [sum, count] = [0, 0];
  for (let pixelStart = 0; pixelStart < one.length; pixelStart += BYTES_PER_PIXEL) {
    const [alpha, otherAlpha] = [one[pixelStart + 3]!, other[pixelStart + 3]!];
    if (alpha === 0 && otherAlpha === 0) continue;
    count += 3;
    for (let i = pixelStart; i < pixelStart + 3; i++)
      sum += ((one[i]! * alpha - other[i]! * otherAlpha) / 255) ** 2;
  }
  return 10 * Math.log10((255 ** 2 * count) / (sum + 1e-9));
}

/** Neighbours that differ by less than this belong to one flow of colours; at an edge they differ by more. */
const MAX_GRADIENT_STEP = 5;
/** So much of a picture has to flow before anybody sees steps in it. */
const MIN_GRADIENT_SHARE = 0.1;

/** Whether colours flow in a picture, as in a sky or a glow. Most drawings have plain areas between their lines. */
export function hasGradients({ width, height, data }: Bitmap): boolean {
  let [gradientPixels, visiblePixels] = [0, 0];
  for (let y = 1; y < height; y++) {
    for (let x = 1; x < width; x++) {
      const pixelStart = (y * width + x) * BYTES_PER_PIXEL;
      if (data[pixelStart + 3] === 0) continue;
      visiblePixels++;
      if (
        isGradientStep(data, pixelStart, pixelStart - BYTES_PER_PIXEL) ||
        isGradientStep(data, pixelStart, pixelStart - width * BYTES_PER_PIXEL)
      )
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

/** Parts bitmaps by their colours, so that each half gets by with fewer. */
export function splitByColor(bitmaps: readonly Bitmap[]): [Bitmap[], Bitmap[]] {
  const colors = new Map(bitmaps.map((bitmap) => [bitmap, meanColor(bitmap)]));
  const valuesOf = (channel: number) => [...colors.values()].map((color) => color[channel]!);
  const spreads = [0, 1, 2].map((channel) => Math.max(...valuesOf(channel)) - Math.min(...valuesOf(channel)));
  const widestChannel = spreads.indexOf(Math.max(...spreads));
  const sorted = bitmaps.toSorted((a, b) => colors.get(a)![widestChannel]! - colors.get(b)![widestChannel]!);
  const halfArea = sorted.reduce((sum, { width, height }) => sum + width * height, 0) / 2;
  let [count, area] = [0, 0];
  while (count === 0 || (count < sorted.length - 1 && area < halfArea)) {
    const { width, height } = sorted[count++]!;
    area += width * height;
  }
  return [sorted.slice(0, count), sorted.slice(count)];
}

/** Red, green and blue of what shows. */
function meanColor({ data }: Bitmap): readonly [number, number, number] {
  let [red, green, blue, visiblePixels] = [0, 0, 0, 1e-9];
  for (let pixelStart = 0; pixelStart < data.length; pixelStart += BYTES_PER_PIXEL) {
    const alpha = data[pixelStart + 3]!;
    red += data[pixelStart]! * alpha;
    green += data[pixelStart + 1]! * alpha;
    blue += data[pixelStart + 2]! * alpha;
    visiblePixels += alpha;
  }
  return [red / visiblePixels, green / visiblePixels, blue / visiblePixels];
}
