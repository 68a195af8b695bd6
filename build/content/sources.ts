import { pathToFileURL } from 'node:url';
import type { PackageSource } from '#kit';
import type { ContentModule } from './contentCode.ts';

/** Whatever a content folder can describe, told apart by `content`. */
export type ContentSource = PackageSource;

/** The descriptions that a module exports: one or several. Other default exports are its own business. */
export async function sourcesOf({ code }: ContentModule): Promise<ContentSource[]> {
  const module: { default: unknown } = await import(pathToFileURL(code).href);
  return [module.default].flat().filter(isSource);
}

function isSource(value: unknown): value is ContentSource {
  return typeof value === 'object' && value !== null && 'content' in value;
}
