import fs from 'node:fs/promises';
import path from 'node:path';
import type { FigureSource } from '#kit';
import { drawFigures } from './drawFigures.ts';

/** Writes a file of figures and its sheet below the package's folder. */
export async function buildFigures(source: FigureSource, outDir: string): Promise<void> {
  const file = path.join(outDir, 'subpack2/sk', source.path);
  const { data, sheet } = await drawFigures(source);
  await fs.mkdir(path.dirname(file), { recursive: true });
  await Promise.all([
    fs.writeFile(`${file}.json`, JSON.stringify(data)),
    fs.writeFile(`${file}.webp`, sheet),
  ]);
}
