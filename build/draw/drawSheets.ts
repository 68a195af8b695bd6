import { readFile, writeFile } from 'node:fs/promises';
import path from 'node:path';
import type { Art } from '#kit';
import { cachedFolder, cacheKeyOf } from '../cache.ts';
import { rasterize } from './rasterize.ts';
import type { SheetArea, SheetType } from './sheets.ts';
import { packSheets } from './sheets.ts';

export interface DrawnArea extends SheetArea {
  /** The top left corner of what shows, in design pixels, from the drawing's origin. */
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
  /** Pixels for each design pixel. */
  readonly resolution: number;
}

/** Draws pictures and lays them on sheets, unless the very same were drawn before. */
export async function drawSheets(
  arts: readonly Art[],
  { type, resolution }: SheetFormat,
  /** All of them have to lie on one sheet. */
  onOneSheet = false,
): Promise<DrawnSheets> {
  const drawings = arts.map(({ x, y, width, height, svg }) => ({ x, y, width, height, svg }));
  const stretched = arts.map(({ edges }) => edges !== undefined);
  const folder = await cachedFolder(
    cacheKeyOf('sheets', drawings, stretched, type, resolution, onOneSheet),
    async (folder) => {
      const bitmaps = drawings.map((drawing) => rasterize(drawing, resolution));
      const { images, areas } = await packSheets(bitmaps, { type, stretched, onOneSheet });
      const drawnAreas = areas.map((area, i): DrawnArea => ({ ...area, x: bitmaps[i]!.x, y: bitmaps[i]!.y }));
      await Promise.all([
        writeFile(path.join(folder, 'places.json'), JSON.stringify(drawnAreas)),
        ...images.map((image, i) => writeFile(path.join(folder, sheetName(i)), image)),
      ]);
    },
  );
  const areas: DrawnArea[] = JSON.parse(await readFile(path.join(folder, 'places.json'), 'utf8'));
  const count = Math.max(-1, ...areas.map(({ sheet }) => sheet)) + 1;
  const images = Array.from({ length: count }, (_, i) => readFile(path.join(folder, sheetName(i))));
  return { images: await Promise.all(images), areas };
}

const sheetName = String;
