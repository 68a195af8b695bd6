import sharp from 'sharp';
import type { Bitmap } from './rasterize.ts';
import type { Canvas, SheetType } from './sheets.ts';

const BYTES = 4;

/** How near a sheet must be to its drawings, as a signal-to-noise ratio in decibels. */
const NEAR = 38;

/** A plain colour may be off by so much in its red, green or blue, or else in fewer pixels than anybody sees. */
const STRAY = 18;
const SEEN = 600;

/** What stands in for colours that a sheet lacks: a grain where colours flow, which weighs much, or nothing. */
export type Grain = 'none' | 'fine';

interface Painting {
  readonly type: SheetType;
  readonly grain: Grain;
}

/** Drawings have few colours: with 256 for a sheet its file takes half the room, and nobody sees it. */
export async function inFewColors(sheet: Canvas, { type, grain }: Painting) {
  const { width, height, data } = sheet;
  const png = await sharp(data, { raw: { width, height, channels: BYTES } })
    .png({
      palette: true,
      quality: 90,
      dither: grain === 'fine' ? 0.5 : 0,
      effort: 7,
      compressionLevel: 9,
    })
    .toBuffer();
  const painted = await sharp(png).ensureAlpha().raw().toBuffer();
  return {
    image: type === 'png' ? png : await sharp(png).webp({ lossless: true }).toBuffer(),
    isFaithful: nearness(data, painted) >= NEAR && strayed(data, painted) < SEEN,
  };
}

/** How many pixels of plain areas have got another colour. Nobody sees it along a line, but does in an area. */
function strayed(one: Uint8Array, other: Uint8Array): number {
  let count = 0;
  for (let at = BYTES; at < one.length; at += BYTES) {
    const alpha = one[at + 3]!;
    if (alpha === 0) continue;
    let [isPlain, isOff] = [alpha === one[at - 1], false];
    for (let i = at; i < at + 3; i++) {
      isPlain &&= one[i] === one[i - BYTES];
      isOff ||= Math.abs(one[i]! - other[i]!) * alpha > STRAY * 255;
    }
    if (isPlain && isOff) count++;
  }
  return count;
}

/** Compares two pictures where either shows anything. */
function nearness(one: Uint8Array, other: Uint8Array): number {
  let [sum, count] = [0, 0];
  for (let at = 0; at < one.length; at += BYTES) {
    const [alpha, otherAlpha] = [one[at + 3]!, other[at + 3]!];
    if (alpha === 0 && otherAlpha === 0) continue;
    count += 3;
    for (let i = at; i < at + 3; i++) sum += ((one[i]! * alpha - other[i]! * otherAlpha) / 255) ** 2;
  }
  return 10 * Math.log10((255 ** 2 * count) / (sum + 1e-9));
}

/** Neighbours that differ by less than this belong to one flow of colours; at an edge they differ by more. */
const FLOW = 5;
/** So much of a picture has to flow before anybody sees steps in it. */
const FLOWING = 0.1;

/** Whether colours flow in a picture, as in a sky or a glow. Most drawings have plain areas between their lines. */
export function flows({ width, height, data }: Bitmap): boolean {
  let [flowing, shown] = [0, 0];
  for (let y = 1; y < height; y++) {
    for (let x = 1; x < width; x++) {
      const at = (y * width + x) * BYTES;
      if (data[at + 3] === 0) continue;
      shown++;
      if (isStep(data, at, at - BYTES) || isStep(data, at, at - width * BYTES)) flowing++;
    }
  }
  return flowing > shown * FLOWING;
}

function isStep(data: Uint8Array, one: number, other: number): boolean {
  let most = 0;
  for (let i = 0; i < BYTES; i++) most = Math.max(most, Math.abs(data[one + i]! - data[other + i]!));
  return most > 0 && most < FLOW;
}

/** Parts bitmaps by their colours, so that each half gets by with fewer. */
export function halves(bitmaps: readonly Bitmap[]): [Bitmap[], Bitmap[]] {
  const colors = new Map(bitmaps.map((bitmap) => [bitmap, meanColor(bitmap)]));
  const valuesOf = (channel: number) => [...colors.values()].map((color) => color[channel]!);
  const spreads = [0, 1, 2].map((channel) => Math.max(...valuesOf(channel)) - Math.min(...valuesOf(channel)));
  const widest = spreads.indexOf(Math.max(...spreads));
  const sorted = bitmaps.toSorted((a, b) => colors.get(a)![widest]! - colors.get(b)![widest]!);
  const half = sorted.reduce((sum, { width, height }) => sum + width * height, 0) / 2;
  let [count, area] = [0, 0];
  while (count === 0 || (count < sorted.length - 1 && area < half)) {
    const { width, height } = sorted[count++]!;
    area += width * height;
  }
  return [sorted.slice(0, count), sorted.slice(count)];
}

/** Red, green and blue of what shows. */
function meanColor({ data }: Bitmap): readonly [number, number, number] {
  let [red, green, blue, shown] = [0, 0, 0, 1e-9];
  for (let at = 0; at < data.length; at += BYTES) {
    const alpha = data[at + 3]!;
    red += data[at]! * alpha;
    green += data[at + 1]! * alpha;
    blue += data[at + 2]! * alpha;
    shown += alpha;
  }
  return [red / shown, green / shown, blue / shown];
}
