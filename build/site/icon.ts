import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { writeFileAtomically } from '../cache.ts';

/** Writes the icon for home screens and desktops, which have to be PNG files. */
export async function writeIcon(outputFolder: string): Promise<void> {
  const svg = await readFile('src/start/icon.svg', 'utf8');
  const image = new Resvg(svg, { fitTo: { mode: 'width', value: 512 } }).render();
  await writeFileAtomically(path.join(outputFolder, 'icon.png'), image.asPng());
}
