/*
 * These tests run real drawings through `rasterize` and `packSheets` and check the resulting
 * pixels, not only the reported sizes. SVG markup becomes a trimmed bitmap, and bitmaps become
 * encoded sheets that sharp decodes again. Position, repeated borders and colours can so be
 * compared with what was drawn. The frames in `areas` connect the two ends, because they follow
 * the order of the bitmaps passed in.
 */
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { art, artAt } from '#kit';
import type { Bitmap } from './rasterize.ts';
import { rasterize } from './rasterize.ts';
import type { SheetArea } from './sheets.ts';
import { packSheets } from './sheets.ts';

/** Returns the red, green, blue and alpha values of a pixel. */
function pixelAt({ data, width }: Bitmap, x: number, y: number): number[] {
  const start = (y * width + x) * 4;
  return [...data.subarray(start, start + 4)];
}

test('a picture keeps its position and colours when its empty edges are removed', () => {
  const bar = { x: -10, y: -30, width: 20, height: 10 };
  const markup = `<rect x="${bar.x}" y="${bar.y}" width="${bar.width}" height="${bar.height}" fill="#ff8000" opacity=".5"/>`;
  const resolution = 2;

  // The canvas has 120 × 120 pixels and the bar covers columns 20 to 59, so the trimmed bitmap
  // starts at column 19. That gives x = -20 + 19 / 2 = -10.5.
  const bitmap = rasterize(artAt(-20, -40, 60, 60, markup), resolution);

  // One empty pixel is left on each side.
  expect(bitmap).toMatchObject({
    x: bar.x - 1 / resolution,
    y: bar.y - 1 / resolution,
    width: bar.width * resolution + 2,
    height: bar.height * resolution + 2,
  });
  expect(pixelAt(bitmap, bitmap.width / 2, bitmap.height / 2)).toEqual([0xff, 0x80, 0x00, 128]);
});

test('translucent shapes far outside a picture do not crash the renderer', () => {
  const distantCircles = [-900, 900].map((x) => `<g opacity=".5"><circle cx="${x}" r="9"/></g>`).join('');
  // The shapes span 1818 pixels, from -909 to 909, so the renderer needs a canvas 1091 pixels
  // wide, which is cropped to 20 again.
  const picture = art(20, 20, `<rect width="20" height="20"/><g opacity=".9">${distantCircles}</g>`);

  const { width } = rasterize(picture, 1);

  expect(width).toBe(20);
});

test('the edges of each picture are repeated around it on the sheet', async () => {
  const squares = ['#ff0000', '#00ff00', '#0000ff'].map((color) =>
    rasterize(art(40, 40, `<rect width="40" height="40" fill="${color}"/>`), 1),
  );

  // With its border each square needs 42 pixels. Two fit into a width of 90 and three don't, so
  // squares have neighbours beside and below them.
  const { images, areas } = await packSheets(squares, { maxWidth: 90 });

  expect(images).toHaveLength(1);
  const { data, info } = await sharp(images[0]).raw().toBuffer({ resolveWithObject: true });
  const colorAt = (x: number, y: number) => {
    const start = (y * info.width + x) * info.channels;
    // The threshold tolerates small colour changes from encoding. A blend of two squares could
    // give "red and green" or an empty string, and both fail.
    return ['red', 'green', 'blue'].filter((_, channel) => data[start + channel]! > 150).join(' and ');
  };
  // Frames exclude the border, so both points lie diagonally just outside the square, in its
  // repeated corners.
  const colorsAroundSquares = areas.map(({ frame: [x, y, width, height] }) => ({
    aboveLeft: colorAt(x - 1, y - 1),
    belowRight: colorAt(x + width, y + height),
  }));
  expect(colorsAroundSquares).toEqual([
    { aboveLeft: 'red', belowRight: 'red' },
    { aboveLeft: 'green', belowRight: 'green' },
    { aboveLeft: 'blue', belowRight: 'blue' },
  ]);
});

/** Larger differences, 0 to 255, would turn the gradients of stretched panels into stripes. */
const MAX_COLOR_DIFFERENCE = 6;

/** Draws a panel that is lighter at the top. */
function drawGradientPanel(hue: number): Bitmap {
  const [lightColor, darkColor] = [75, 50].map((lightness) => `hsl(${hue}, 80%, ${lightness}%)`);
  const stops = `<stop stop-color="${lightColor}"/><stop offset="1" stop-color="${darkColor}"/>`;
  const gradient = `<linearGradient id="g" x2="0" y2="1">${stops}</linearGradient>`;
  return rasterize(art(60, 60, `${gradient}<rect width="60" height="60" fill="url(#g)"/>`), 1);
}

/** Returns the red, green, blue and alpha values of all pixels in a part of an image. */
function pixelsIn(image: Buffer, [left, top, width, height]: SheetArea['frame']): Promise<Buffer> {
  return sharp(image).ensureAlpha().extract({ left, top, width, height }).raw().toBuffer();
}

/**
 * If `otherValues` is shorter, the result is NaN, which fails the comparison below.
 */
const maxDifference = (values: Uint8Array, otherValues: Uint8Array) =>
  Math.max(...[...values].map((value, i) => Math.abs(value - otherValues[i]!)));

test('stretched panels keep their colours when they are packed into an image file', async () => {
  const hues = Array.from({ length: 24 }, (_, i) => i * 15);
  const panels = hues.map(drawGradientPanel);

  const { images, areas } = await packSheets(panels, { stretched: panels.map(() => true) });

  for (const [i, panel] of panels.entries()) {
    // Panels with too many colours for one image are split, so each must be looked up on its own
    // sheet.
    const { sheet, frame } = areas[i]!;
    const packedPixels = await pixelsIn(images[sheet]!, frame);
    expect(maxDifference(packedPixels, panel.data)).toBeLessThanOrEqual(MAX_COLOR_DIFFERENCE);
  }
});
