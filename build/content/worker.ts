import path from 'node:path';
import { pathToFileURL } from 'node:url';
import type { PackageSource } from '#kit';
import { ContentError } from '../package/ContentError.ts';
import { componentClasses } from '../package/componentClasses.ts';
import { PackagePlan } from '../package/PackagePlan.ts';
import type { BundledContent, ContentModule } from './bundleContent.ts';
import type { ContentFormat } from './ContentFormat.ts';
import type { ContentSource } from './products.ts';
import { productsOf } from './products.ts';

/** Where a product's description stands, for whoever orders it. */
export interface ContentEntry {
  readonly module: ContentModule;
  /** Its place among the module's products. */
  readonly index: number;
  /** The path of its files, without their endings. */
  readonly basePath: string;
}

/** What a module describes, or what is wrong with it. */
export interface ModuleListing {
  readonly entries: readonly ContentEntry[];
  /** The files with the classes of its components. */
  readonly classes: readonly { readonly file: string; readonly text: string }[];
  readonly problem?: string;
}

export interface BuildOrder {
  readonly entry: ContentEntry;
  readonly outputFolder: string;
  readonly format: ContentFormat;
}

/** Lists what a module describes. */
export async function listModule(module: ContentModule): Promise<ModuleListing> {
  try {
    const sources = await sourcesOf(module);
    const products = sources.flatMap(productsOf);
    return {
      entries: products.map(({ basePath }, index) => ({ module, index, basePath })),
      classes: sources.flatMap((source) => (source.content === 'package' ? classesOf(source, module) : [])),
    };
  } catch (error) {
    return { entries: [], classes: [], problem: describeError(error, module) };
  }
}

/** Builds one product. Returns what went wrong, if anything did. */
export async function make({ entry, outputFolder, format }: BuildOrder): Promise<string | undefined> {
  try {
    const products = (await sourcesOf(entry.module)).flatMap(productsOf);
    await products[entry.index]!.make(outputFolder, format);
  } catch (error) {
    return describeError(error, entry.module);
  }
}

/** Who made the pictures that all these modules show. They share the code of the kit, which keeps count. */
export async function credits({ modules, kit }: BundledContent) {
  for (const module of modules) await sourcesOf(module);
  const { credits }: typeof import('#kit') = await import(pathToFileURL(kit.bundlePath).href);
  return credits();
}

/** A module exports one description or several. Other default exports are its own business. */
async function sourcesOf({ bundlePath }: ContentModule): Promise<ContentSource[]> {
  const module: { default: unknown } = await import(pathToFileURL(bundlePath).href);
  return [module.default].flat().filter(isSource);
}

function isSource(value: unknown): value is ContentSource {
  return typeof value === 'object' && value !== null && 'content' in value;
}

function classesOf(source: PackageSource, { file }: ContentModule) {
  return {
    file: path.join(path.dirname(file), '../ui', `${source.name}.gen.ts`),
    text: componentClasses(new PackagePlan(source)),
  };
}

/** Authors know their own mistakes by the text; any other needs the place in the code. */
function describeError(error: unknown, { file }: ContentModule): string {
  const text = error instanceof ContentError ? error.message : error instanceof Error && error.stack;
  return `${file}: ${text || error}`;
}
