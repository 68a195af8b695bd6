import { copyFile, mkdir } from 'node:fs/promises';
import path from 'node:path';
import type { FigureSource, PackageSource, SoundFolderSource, SoundSource } from '#kit';
import { cachedFolder, cacheKeyOf, writeFileAtomically } from '../cache.ts';
import { PackagePlan } from '../package/PackagePlan.ts';
import type { SoundFormat } from '../sound/encode.ts';
import type { ContentFormat } from './ContentFormat.ts';

/** Anything that a content folder can describe. */
export type ContentSource = PackageSource | FigureSource | SoundFolderSource;

/** The smallest unit that is built separately: one package, one file of figures, or one sound. */
export interface Product {
  /** Path of the product's files without their extensions. */
  readonly basePath: string;
  /** Only for packages. */
  readonly packageId?: string;
  /** Writes the files. `outputPath` is the full path without extensions. */
  readonly build: (outputPath: string, format: ContentFormat) => Promise<void>;
}

/** Returns what is built from a description: one package, one file of figures, or several sounds. */
export function productsOf(source: ContentSource): Product[] {
  switch (source.content) {
    case 'package': {
      const basePath = `${source.folder}/${source.name}`;
      const build: Product['build'] = (outputPath, format) => writePackage(source, outputPath, format);
      return [{ basePath, packageId: source.id, build }];
    }
    case 'figures': {
      const basePath = `subpack2/sk/${source.path}`;
      return [{ basePath, build: (outputPath, format) => writeFigures(source, outputPath, format) }];
    }
    case 'sounds':
      return Object.entries(source.sounds).map(([name, sound]) => ({
        basePath: path.posix.join('subpack2/sound', source.folder, name),
        build: (outputPath, format) => writeSound(sound, outputPath, format),
      }));
  }
}

// The code for drawing and sound is imported only when it is needed, so that products can be listed quickly.

async function writePackage(
  source: PackageSource,
  outputPath: string,
  { sheetFormat }: ContentFormat,
): Promise<void> {
  const { createPackageFiles } = await import('../package/createPackageFiles.ts');
  const files = await createPackageFiles(new PackagePlan(source), sheetFormat);
  const folder = path.dirname(outputPath);
  await Promise.all(
    [...files].map(([name, content]) => writeFileAtomically(path.join(folder, name), content)),
  );
}

async function writeFigures(
  source: FigureSource,
  outputPath: string,
  { sheetFormat }: ContentFormat,
): Promise<void> {
  const { drawFigures } = await import('../figures/drawFigures.ts');
  const { data, sheet } = await drawFigures(source, sheetFormat);
  await Promise.all([
    writeFileAtomically(`${outputPath}.json`, JSON.stringify(data)),
    writeFileAtomically(`${outputPath}.${sheetFormat.type}`, sheet),
  ]);
}

async function writeSound(
  sound: SoundSource,
  outputPath: string,
  { soundFormats: formats }: ContentFormat,
): Promise<void> {
  const cachedSound = await cachedFolder(cacheKeyOf('sound', sound, formats), async (newFolder) => {
    const { buildSound } = await import('../sound/buildSound.ts');
    await buildSound(sound, path.join(newFolder, 'sound'), formats);
  });
  await mkdir(path.dirname(outputPath), { recursive: true });
  const copyFormat = (format: SoundFormat) => {
    const cachedFile = path.join(cachedSound, `sound.${format}`);
    // In the format "small.mp3", the extension is only ".mp3", because the game expects that.
    return copyFile(cachedFile, outputPath + path.extname(cachedFile));
  };
  await Promise.all(formats.map(copyFormat));
}
