import { Texture } from 'pixi.js';
import { PackagePlan } from '#build/package/PackagePlan';
import { loader } from '#engine';
import type { PackageSource } from '#kit';
import { UiPackage } from '#toolkit';

let served: readonly PackageSource[] = [];

/** Why other files do not come: tests go on without them. */
export const NOT_SERVED = 'not served';

/**
 * Lets the loader find packages without their pictures, straight from their descriptions, and nothing else. What
 * was served before is forgotten.
 */
export function servePackages(...sources: readonly PackageSource[]): void {
  const files = new Map(
    sources.map((source) => {
      const { id, name, folder } = source;
      const data = { id, name, sheets: [], resolution: 1, items: new PackagePlan(source).items };
      return [`${loader.root}${folder}/${name}.json`, new TextEncoder().encode(JSON.stringify(data))];
    }),
  );
  loader.source = {
    bytes: (path, answer) => answer(files.get(path) ?? null, NOT_SERVED),
    picture: (_path, answer) => answer(Texture.EMPTY.source),
  };
  for (const { folder, name } of served) {
    loader.release(`${folder}/${name}.json`);
    UiPackage.remove(name);
  }
  served = sources;
}
