import path from 'node:path';
import { pathToFileURL } from 'node:url';
import type { PackageSource } from '#kit';
import { ContentError } from '../package/ContentError.ts';
import { classFileCode } from '../package/classFileCode.ts';
import { PackagePlan } from '../package/PackagePlan.ts';
import type { BundledContent, ContentModule } from './bundleContent.ts';
import type { ContentFormat } from './ContentFormat.ts';
import type { ContentSource } from './products.ts';
import { productsOf } from './products.ts';

/** Says where a product (one package, one file of figures, or one sound) is described. */
export interface ContentEntry {
  readonly module: ContentModule;
  /** Path of the product's files without their extensions. */
  readonly basePath: string;
  /** Only for packages. */
  readonly packageId?: string;
}

/** What a module describes. If the module can't be read, all lists except `problems` are empty. */
export interface ModuleListing {
  /** The bundle of the module. */
  readonly bundlePath: string;
  /** One entry for each package, each file of figures and each sound. */
  readonly entries: readonly ContentEntry[];
  /** Source files with the component classes. */
  readonly classFiles: readonly { readonly file: string; readonly text: string }[];
  readonly problems: readonly string[];
}

export interface BuildJob {
  readonly entry: ContentEntry;
  readonly outputFolder: string;
  readonly format: ContentFormat;
}

/** Lists the packages, figures and sounds that a module describes. */
export async function listProductsOf(module: ContentModule): Promise<ModuleListing> {
  const { bundlePath } = module;
  try {
    const sources = await contentSourcesOf(module);
    const products = sources.flatMap(productsOf);
    const packages = sources.filter((source) => source.content === 'package');
    return {
      bundlePath,
      entries: products.map(({ basePath, packageId }) => ({ module, basePath, packageId })),
      classFiles: packages.map((source) => classFileOf(source, module)),
      problems: [],
    };
  } catch (error) {
    return { bundlePath, entries: [], classFiles: [], problems: [describeError(error, module)] };
  }
}

/** Builds one package, one file of figures, or one sound. Returns a message if that fails. */
export async function buildProduct({ entry, outputFolder, format }: BuildJob): Promise<string | undefined> {
  try {
    const { module, basePath } = entry;
    const sources = await contentSourcesOf(module);
    const productsOfModule = sources.flatMap(productsOf);
    const product = productsOfModule.find((product) => product.basePath === basePath);
    await product!.build(path.join(outputFolder, basePath), format);
  } catch (error) {
    return describeError(error, entry.module);
  }
}

/** Returns the credits for all pictures in these modules. The kit collects them while the modules are loaded. */
export async function credits({ modules, kit }: BundledContent) {
  for (const module of modules) await contentSourcesOf(module);
  const { iconCredits }: typeof import('#kit') = await import(pathToFileURL(kit.bundlePath).href);
  return iconCredits();
}

/** Returns the descriptions that a module exports: one or several. Other default exports are ignored. */
async function contentSourcesOf({ bundlePath }: ContentModule): Promise<ContentSource[]> {
  const module: { default: unknown } = await import(pathToFileURL(bundlePath).href);
  return [module.default].flat().filter(isContentSource);
}

function isContentSource(value: unknown): value is ContentSource {
  return typeof value === 'object' && value !== null && 'content' in value;
}

function classFileOf(source: PackageSource, { file }: ContentModule) {
  return {
    file: path.join(path.dirname(file), '../ui', `${source.name}.gen.ts`),
    text: classFileCode(new PackagePlan(source)),
  };
}

/** Mistakes in content are explained by their message. All other errors need the stack trace. */
function describeError(error: unknown, { file }: ContentModule): string {
  const text = error instanceof ContentError ? error.message : error instanceof Error && error.stack;
  return `${file}: ${text || error}`;
}
