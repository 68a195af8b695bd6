import { readFile } from 'node:fs/promises';
import { Resvg } from '@resvg/resvg-js';
import { writeFileAtomically } from '../cache.ts';

/** Writes the icon for home screens and desktops, which have to be PNG files. */
export async function writeIcon(file: string): Promise<void> {
  const svg = await readFile('src/start/icon.svg', 'utf8');
  const image = new Resvg(svg, { fitTo: { mode: 'width', value: 512 } }).render();
  await writeFileAtomically(file, image.asPng());
}
