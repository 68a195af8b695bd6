import { copyFile, mkdir } from 'node:fs/promises';
import path from 'node:path';
import type { FigureSource, PackageSource, SoundSource, SoundsSource } from '#kit';
import { cachedFolder, cacheKeyOf, writeFileAtomically } from '../cache.ts';
import { PackagePlan } from '../package/PackagePlan.ts';
import type { ContentFormat } from './ContentFormat.ts';

/** Anything that a content folder can describe. */
export type ContentSource = PackageSource | FigureSource | SoundsSource;

/** The smallest unit that is built separately: one package, one file of figures, or one sound. */
export interface Product {
  /** Path of the product's files without their extensions. */
  readonly basePath: string;
  /** Writes the files. `outputPath` is the full path without extensions. */
  readonly build: (outputPath: string, format: ContentFormat) => Promise<void>;
}

export function productsOf(source: ContentSource): Product[] {
  switch (source.content) {
    case 'package':
      return [
        { basePath: `${source.folder}/${source.name}`, build: (...args) => makePackage(source, ...args) },
      ];
    case 'figures':
      return [{ basePath: `subpack2/sk/${source.path}`, build: (...args) => makeFigures(source, ...args) }];
    case 'sounds':
      return Object.entries(source.sounds).map(([name, sound]) => ({
        basePath: path.posix.join('subpack2/sound', source.folder, name),
        build: (...args) => makeSound(sound, ...args),
      }));
  }
}

// The code for drawing and sound is imported only when it is needed, so that products can be listed quickly.

async function makePackage(
  source: PackageSource,
  outputPath: string,
  { sheets }: ContentFormat,
): Promise<void> {
  const { packageFiles } = await import('../package/packageFiles.ts');
  const files = await packageFiles(new PackagePlan(source), sheets);
  const folder = path.dirname(outputPath);
  await Promise.all(
    [...files].map(([name, content]) => writeFileAtomically(path.join(folder, name), content)),
  );
}

async function makeFigures(
  source: FigureSource,
  outputPath: string,
  { sheets }: ContentFormat,
): Promise<void> {
  const { drawFigures } = await import('../figures/drawFigures.ts');
  const { data, sheet } = await drawFigures(source, sheets);
  await Promise.all([
    writeFileAtomically(`${outputPath}.json`, JSON.stringify(data)),
    writeFileAtomically(`${outputPath}.${sheets.type}`, sheet),
  ]);
}

async function makeSound(sound: SoundSource, outputPath: string, { sounds }: ContentFormat): Promise<void> {
  const folder = await cachedFolder(cacheKeyOf('sound', sound, sounds), async (folder) => {
    const { buildSound } = await import('../sound/buildSound.ts');
    await buildSound(sound, path.join(folder, 'sound'), sounds);
  });
  await mkdir(path.dirname(outputPath), { recursive: true });
  await Promise.all(
    sounds.map((format) => {
      // The game expects 'small.mp3' under the extension 'mp3'.
      const type = format.split('.').at(-1);
      return copyFile(path.join(folder, `sound.${format}`), `${outputPath}.${type}`);
    }),
  );
}
