import { copyFile, mkdir } from 'node:fs/promises';
import path from 'node:path';
import type { FigureSource, PackageSource, SoundSource, SoundsSource } from '#kit';
import { cachedFolder, cacheKeyOf, writeFileAtomically } from '../cache.ts';
import { PackagePlan } from '../package/PackagePlan.ts';
import type { ContentFormat } from './ContentFormat.ts';

/** Whatever a content folder can describe. */
export type ContentSource = PackageSource | FigureSource | SoundsSource;

/** One package, one file of figures or one sound: what is built by itself. */
export interface Product {
  /** The path of its files, without their endings. */
  readonly stem: string;
  /** Writes its files below a folder. */
  readonly make: (into: string, format: ContentFormat) => Promise<void>;
}

export function productsOf(source: ContentSource): Product[] {
  switch (source.content) {
    case 'package':
      return [{ stem: `${source.folder}/${source.name}`, make: (...how) => makePackage(source, ...how) }];
    case 'figures': {
      const stem = `subpack2/sk/${source.path}`;
      return [{ stem, make: (into, format) => makeFigures(source, path.join(into, stem), format) }];
    }
    case 'sounds':
      return Object.entries(source.sounds).map(([name, sound]) => {
        const stem = path.posix.join('subpack2/sound', source.folder, name);
        return { stem, make: (into, format) => makeSound(sound, path.join(into, stem), format) };
      });
  }
}

// What draws and plays is fetched when it is needed: listing products must not wait for it.

async function makePackage(source: PackageSource, into: string, { sheets }: ContentFormat): Promise<void> {
  const { packageFiles } = await import('../package/packageFiles.ts');
  const files = await packageFiles(new PackagePlan(source), sheets);
  const folder = path.join(into, source.folder);
  await Promise.all(
    [...files].map(([name, content]) => writeFileAtomically(path.join(folder, name), content)),
  );
}

async function makeFigures(source: FigureSource, target: string, { sheets }: ContentFormat): Promise<void> {
  const { drawFigures } = await import('../figures/drawFigures.ts');
  const { data, sheet } = await drawFigures(source, sheets);
  await Promise.all([
    writeFileAtomically(`${target}.json`, JSON.stringify(data)),
    writeFileAtomically(`${target}.${sheets.type}`, sheet),
  ]);
}

async function makeSound(sound: SoundSource, target: string, { sounds }: ContentFormat): Promise<void> {
  const folder = await cachedFolder(cacheKeyOf('sound', sound, sounds), async (folder) => {
    const { buildSound } = await import('../sound/buildSound.ts');
    await buildSound(sound, path.join(folder, 'sound'), sounds);
  });
  await mkdir(path.dirname(target), { recursive: true });
  await Promise.all(
    sounds.map((format) => {
      const type = format.split('.').at(-1);
      return copyFile(path.join(folder, `sound.${format}`), `${target}.${type}`);
    }),
  );
}
