import { readFile, writeFile } from 'node:fs/promises';
import path from 'node:path';
import type { SkeletonData } from '#animation';
import { drawFigureOverview } from '../figures/drawFigureOverview.ts';

/** Draws all skins of a figure, then some moments of each action. */
export async function writeFigurePicture(basePath: string, picturePath: string): Promise<void> {
  const data: SkeletonData = JSON.parse(await readFile(`${basePath}.json`, 'utf8'));
  const sheet = await readFile(path.join(path.dirname(basePath), data.sheet));
  await writeFile(picturePath, await drawFigureOverview({ data, sheet }, { scale: 1 }));
}
