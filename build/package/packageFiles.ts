/*
 * Turns a package plan into the files to write: one JSON description and its WebP sheets. The
 * distinct drawings are rasterized and packed under a cache key made from the drawings and the
 * resolution, then read back from the cache folder. Each picture item finds its sheet, frame and
 * offset through the index of its drawing, so `places` must keep the order of `drawings`.
 */
import { readFile } from 'node:fs/promises';
import path from 'node:path';
import type { Art } from '#kit';
import type { PackageData, PictureData } from '#toolkit';
import type { Files } from '../cache.ts';
import { cached, keyOf } from '../cache.ts';
import { rasterize } from '../draw/rasterize.ts';
import type { SheetPlace } from '../draw/sheets.ts';
import { packSheets } from '../draw/sheets.ts';
import type { PackagePlan } from './PackagePlan.ts';

/** The description and the sheets of a package. Only new or changed pictures cost time. */
export async function packageFiles(plan: PackagePlan, resolution: number): Promise<Files> {
  const { name, id } = plan.source;
  const { drawings, items } = plan.pictures;
  const { images, places } = await drawnSheets(drawings, resolution);
  // The position in this list matches the position in `images`: a package `shop` with two images
  // gets `shop_0.webp` and `shop_1.webp`.
  const sheets = images.map((_, i) => `${name}_${i}.webp`);
  const pictures = items.map(({ id, name, art, drawing }): [string, PictureData] => {
    const { width, height, edges } = art;
    const { sheet, frame, offset } = places[drawing]!;
    return [
      id,
      { type: 'picture', name, width, height, sheet, frame, offset, edges: edges && sidesOf(edges) },
    ];
  });
  // In `items`, a picture replaces an entry of the plan that has the same id, because it is spread
  // later.
  const data: PackageData = {
    id,
    name,
    sheets,
    resolution,
    items: { ...plan.items, ...Object.fromEntries(pictures) },
  };
  return new Map<string, string | Uint8Array>([
    [`${name}.json`, JSON.stringify(data)],
    ...images.map((image, i) => [sheets[i]!, image] as const),
  ]);
}

type Place = SheetPlace & Pick<PictureData, 'offset'>;

async function drawnSheets(drawings: readonly Art[], resolution: number) {
  const folder = await cached(keyOf('sheets', drawings, resolution), async () => {
    const bitmaps = drawings.map((art) => rasterize(art, resolution));
    const { images, places } = await packSheets(bitmaps);
    const withOffsets = places.map((place, i): Place => {
      // How far the bitmap's origin lies from the drawing's: a bitmap at x = -8 for a drawing at x
      // = -10 gives left = 2.
      const [left, top] = [bitmaps[i]!.x - drawings[i]!.x, bitmaps[i]!.y - drawings[i]!.y];
      // `JSON.stringify` drops undefined properties, so a zero offset takes no space in the
      // description.
      return { ...place, offset: left || top ? [left, top] : undefined };
    });
    return new Map<string, string | Uint8Array>([
      ['places.json', JSON.stringify({ sheets: images.length, places: withOffsets })],
      ...images.map((image, i) => [`${i}.webp`, image] as const),
    ]);
  });
  const known: { sheets: number; places: Place[] } = JSON.parse(
    await readFile(path.join(folder, 'places.json'), 'utf8'),
  );
  // The stored count tells how many numbered sheets to read, without listing the folder.
  const images = Array.from({ length: known.sheets }, (_, i) => readFile(path.join(folder, `${i}.webp`)));
  return { places: known.places, images: await Promise.all(images) };
}

function sidesOf({ left, top, right, bottom }: NonNullable<Art['edges']>): PictureData['edges'] {
  return [left, top, right, bottom];
}
