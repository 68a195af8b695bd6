import sharp from 'sharp';
import { expect, test } from 'vitest';
import { art, artAt } from '#kit';
import { rasterize } from './rasterize.ts';
import { packSheets } from './sheets.ts';

test('a picture keeps its position and colours when its empty edges are removed', () => {
  const bar = '<rect x="-10" y="-30" width="20" height="10" fill="#ff8000" opacity=".5"/>';
  const resolution = 2;

  const { x, y, width, height, data } = rasterize(artAt(-20, -40, 60, 60, bar), resolution);

  // One empty pixel is left on each side.
  expect({ x, y }).toEqual({ x: -10 - 1 / resolution, y: -30 - 1 / resolution });
  expect({ width, height }).toEqual({ width: 20 * resolution + 2, height: 10 * resolution + 2 });
  const middlePixel = (11 * width + 20) * 4;
  const [red, green, blue, alpha] = data.subarray(middlePixel);
  expect({ red, green, blue, alpha }).toEqual({ red: 0xff, green: 0x80, blue: 0x00, alpha: 128 });
});

test('translucent shapes far outside a picture do not crash the renderer', () => {
  const distantCircles = [-900, 900].map((x) => `<g opacity=".5"><circle cx="${x}" r="9"/></g>`).join('');
  const picture = art(20, 20, `<rect width="20" height="20"/><g opacity=".9">${distantCircles}</g>`);

  const { width } = rasterize(picture, 1);

  expect(width).toBe(20);
});

test('the edges of each picture are repeated around it on the sheet', async () => {
  const colors = ['#ff0000', '#00ff00', '#0000ff'];
  const bitmaps = colors.map((fill) =>
    rasterize(art(40, 40, `<rect width="40" height="40" fill="${fill}"/>`), 1),
  );

  const { images, areas } = await packSheets(bitmaps, { maxWidth: 90 });

  expect(images).toHaveLength(1);
  const { data, info } = await sharp(images[0]).raw().toBuffer({ resolveWithObject: true });
  const brightness = (x: number, y: number, channel: number) =>
    data[(y * info.width + x) * info.channels + channel];
  // The first picture is red, the second green and the third blue.
  for (const [channel, { frame }] of areas.entries()) {
    const [x, y, width, height] = frame;
    expect(brightness(x - 1, y - 1, channel)).toBeGreaterThan(150);
    expect(brightness(x + width, y + height, channel)).toBeGreaterThan(150);
  }
});

test('panels that the game stretches keep smooth gradients', async () => {
  const hues = Array.from({ length: 24 }, (_, i) => i * 15);
  const panels = hues.map((hue) => {
    const gradient =
      `<linearGradient id="g" x2="0" y2="1"><stop stop-color="hsl(${hue}, 80%, 75%)"/>` +
      `<stop offset="1" stop-color="hsl(${hue}, 80%, 50%)"/></linearGradient>`;
    return rasterize(art(60, 60, `${gradient}<rect width="60" height="60" fill="url(#g)"/>`), 1);
  });

  const { images, areas } = await packSheets(panels, { stretched: panels.map(() => true) });

  for (const [i, { data }] of panels.entries()) {
    const { sheet, frame } = areas[i]!;
    const [left, top, width, height] = frame;
    const panelOnSheet = sharp(images[sheet]).ensureAlpha().extract({ left, top, width, height });
    const pixels = await panelOnSheet.raw().toBuffer();
    const colorErrors = [...pixels].map((value, j) => Math.abs(value - data[j]!));
    expect(Math.max(...colorErrors)).toBeLessThanOrEqual(6);
  }
});
