import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { writeWhole } from '../cache.ts';
import { ContentError } from '../package/ContentError.ts';
import { componentClasses } from '../package/componentClasses.ts';
import { PackagePlan } from '../package/PackagePlan.ts';
import { packageFiles } from '../package/packageFiles.ts';
import type { ContentModule } from './contentCode.ts';
import type { ContentSource } from './sources.ts';
import { sourcesOf } from './sources.ts';

/** Pixels for each design pixel: a 1080p screen shows 720 of them. */
const RESOLUTION = 1.5;

/** One thing that a module describes. */
export interface Product {
  readonly module: ContentModule;
  /** Its place among the module's descriptions. */
  readonly index: number;
  /** The path of its files, without their endings. */
  readonly stem: string;
}

/** What a module describes, and what is wrong with it. */
export interface Survey {
  readonly products: readonly Product[];
  readonly problem?: string;
}

export interface Making {
  readonly product: Product;
  readonly into: string;
}

/** Lists what a module describes, and writes the classes that belong to it. */
export async function survey(module: ContentModule): Promise<Survey> {
  try {
    const sources = await sourcesOf(module);
    for (const source of sources) await writeClasses(source, module);
    return { products: sources.map((source, index) => ({ module, index, stem: stemOf(source) })) };
  } catch (reason) {
    return { products: [], problem: `${module.file}: ${explain(reason)}` };
  }
}

/** Builds the files of one product. */
export async function make({ product, into }: Making): Promise<void> {
  const source = (await sourcesOf(product.module))[product.index]!;
  const files = await packageFiles(new PackagePlan(source), RESOLUTION);
  const folder = path.join(into, path.dirname(product.stem));
  await Promise.all([...files].map(([name, content]) => writeWhole(path.join(folder, name), content)));
}

async function writeClasses(source: ContentSource, { file }: ContentModule): Promise<void> {
  const text = componentClasses(new PackagePlan(source));
  const target = path.join(path.dirname(file), '../ui', `${source.name}.gen.ts`);
  if ((await readFile(target, 'utf8').catch(() => '')) !== text) await writeWhole(target, text);
}

function stemOf(source: ContentSource): string {
  return `${source.folder}/${source.name}`;
}

/** Authors know their own mistakes by their text; any other needs the place in the code. */
function explain(reason: unknown): string {
  if (reason instanceof ContentError) return reason.message;
  return (reason instanceof Error && reason.stack) || String(reason);
}
