import { readFile, writeFile } from 'node:fs/promises';
import path from 'node:path';
import type { Art } from '#kit';
import { cachedFolder, cacheKeyOf } from '../cache.ts';
import { rasterize } from './rasterize.ts';
import type { SheetArea, SheetOptions, SheetType } from './sheets.ts';
import { packSheets } from './sheets.ts';

export interface DrawnArea extends SheetArea {
  /** Top left corner of the visible part in design pixels, relative to the drawing's origin. */
  readonly x: number;
  readonly y: number;
}

export interface DrawnSheets {
  readonly images: readonly Uint8Array[];
  /** In the order of the drawings. */
  readonly areas: readonly DrawnArea[];
}

export interface SheetFormat {
  readonly type: SheetType;
  /** Pixels per design pixel. */
  readonly resolution: number;
}

/** Draws pictures and packs them into sheets, or returns the sheets from the cache. */
export async function drawSheets(
  arts: readonly Art[],
  { type, resolution }: SheetFormat,
  { keepTogether = false }: Pick<SheetOptions, 'keepTogether'> = {},
): Promise<DrawnSheets> {
  // Other properties don't change the sheets, so they are not part of the cache key.
  const drawings = arts.map(({ x, y, width, height, svg }) => ({ x, y, width, height, svg }));
  const stretched = arts.map(({ edges }) => edges !== undefined);
  const folder = await cachedFolder(
    cacheKeyOf('sheets', drawings, stretched, type, resolution, keepTogether),
    async (newFolder) => {
      const bitmaps = drawings.map((drawing) => rasterize(drawing, resolution));
      const { images, areas } = await packSheets(bitmaps, { type, stretched, keepTogether });
      const drawnAreas = areas.map((area, i): DrawnArea => ({ ...area, x: bitmaps[i]!.x, y: bitmaps[i]!.y }));
      await Promise.all([
        writeFile(path.join(newFolder, 'areas.json'), JSON.stringify(drawnAreas)),
        ...images.map((image, i) => writeFile(path.join(newFolder, sheetFileName(i)), image)),
      ]);
    },
  );
  const areas: DrawnArea[] = JSON.parse(await readFile(path.join(folder, 'areas.json'), 'utf8'));
  // Without drawings, there is no sheet.
  const lastSheet = Math.max(-1, ...areas.map(({ sheet }) => sheet));
  const images = Array.from({ length: lastSheet + 1 }, (_, i) =>
    readFile(path.join(folder, sheetFileName(i))),
  );
  return { images: await Promise.all(images), areas };
}

const sheetFileName = (sheet: number) => `sheet${sheet}`;
