import { readFile, writeFile } from 'node:fs/promises';
import path from 'node:path';
import type { SkeletonData } from '#animation';
import { drawStrips } from '../figures/drawStrips.ts';

/** The skins of a figure, then each of its actions as a strip. */
export async function lookAtFigure(stem: string, picture: string): Promise<void> {
  const data: SkeletonData = JSON.parse(await readFile(`${stem}.json`, 'utf8'));
  const sheet = await readFile(path.join(path.dirname(stem), data.sheet));
  await writeFile(picture, await drawStrips({ data, sheet }, { scale: 1 }));
}
