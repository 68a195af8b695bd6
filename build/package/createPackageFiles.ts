/*
 * Turns a finished plan into the files of a package. The drawings go to `drawSheets` once each,
 * and every picture then looks up its drawn area by `drawingIndex`, so pictures that differ only
 * in colour point at the same frame. The JSON file joins these pictures with the plan's other
 * items under their ids, and names the sheets that are returned beside it.
 */
import type { Art } from '#kit';
import type { PackageData, PictureData } from '#toolkit';
import type { DrawnArea, SheetFormat } from '../draw/drawSheets.ts';
import { drawSheets } from '../draw/drawSheets.ts';
import { colorNumber } from './componentData.ts';
import type { PackagePlan } from './PackagePlan.ts';

/** Returns the contents of a package's files, by file name: its data and its sheets. */
export async function createPackageFiles(
  plan: PackagePlan,
  format: SheetFormat,
): Promise<Map<string, string | Uint8Array>> {
  const { id, name } = plan.source;
  const { drawings, items } = plan.pictures;
  const { images, areas } = await drawSheets(drawings, format);
  const sheets = images.map((_, i) => `${name}_${i}.${format.type}`);
  const pictures = items.map(({ id, name, art, drawingIndex }) => [
    id,
    pictureData(name, art, areas[drawingIndex]!),
  ]);
  const data: PackageData = {
    id,
    name,
    sheets,
    resolution: format.resolution,
    items: { ...plan.items, ...Object.fromEntries(pictures) },
  };
  return new Map<string, string | Uint8Array>([
    [`${name}.json`, JSON.stringify(data)],
    ...images.map((image, i) => [sheets[i]!, image] as const),
  ]);
}

function pictureData(name: string, art: Art, area: DrawnArea): PictureData {
  const { width, height, edges, dye } = art;
  // The sheet contains only the visible area, without the empty edges of the picture.
  const offsetX = area.x - art.x;
  const offsetY = area.y - art.y;
  // Without an offset the value is undefined, and `JSON.stringify` leaves it out. A picture at x =
  // -40 whose area starts at -11 gets 29.
  const hasOffset = offsetX !== 0 || offsetY !== 0;
  return {
    type: 'picture',
    name,
    width,
    height,
    sheet: area.sheet,
    frame: area.frame,
    offset: hasOffset ? [offsetX, offsetY] : undefined,
    edges: edges && [edges.left, edges.top, edges.right, edges.bottom],
    dye: colorNumber(dye),
  };
}
