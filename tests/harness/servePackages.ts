import { readFileSync } from 'node:fs';
import { Texture } from 'pixi.js';
import type { SkeletonData } from '#animation';
import { modulesByProductFile } from '#build/cache';
import { bakeSkeleton } from '#build/figures/bake';
import { PackagePlan } from '#build/package/PackagePlan';
import { loader } from '#engine';
import type { FigureSource, PackageSource, SoundFolderSource } from '#kit';
import { SkeletonLoader } from '#shell/SkeletonLoader';
import type { PictureData } from '#toolkit';
import { UiPackage } from '#toolkit';

type Source = PackageSource | FigureSource;

/** The default export of a content module: a package, a figure file, sounds, or a list of them. */
export type ServedContent = Source | SoundFolderSource | readonly (Source | SoundFolderSource)[];

let servedUrls: readonly string[] = [];

/** Error message for files that tests don't need. `loadPackages` hides it. */
export const NOT_SERVED = 'not served';

const FIGURE_FOLDER = 'subpack2/sk/';

/** Replaces figures that are not served, because games don't open without them. It has no animations. */
const PLACEHOLDER_FIGURE: SkeletonData = {
  box: [0, 0, 1, 1],
  bones: [],
  slots: [],
  skins: [{ name: 'plain', slots: {} }],
  actions: [],
  sheet: 'none',
  resolution: 1,
  pictures: {},
};

/** All packages, figures and sounds of the project, by their paths without extension. */
const products: Readonly<Record<string, string>> = JSON.parse(readFileSync(modulesByProductFile, 'utf8'));

/** Finished files. Creating one is slow, so this happens only when it is first loaded. */
const files = new WeakMap<Source, Uint8Array>();

/**
 * Makes the loader return only these packages and figures. They are created from their descriptions, without pictures.
 * Replaces the content of earlier calls.
 */
export function servePackages(...content: readonly ServedContent[]): void {
  // Nothing can be heard in tests, so they don't need the sounds.
  const sources = content.flat().filter((source) => source.content !== 'sounds');
  const sourcesByUrl = new Map(sources.map((source) => [urlOf(source), source]));
  loader.source = {
    readBytes: (path, answer) => {
      const url = path.slice(loader.root.length);
      const source = sourcesByUrl.get(url);
      if (source) answer(fileOf(source));
      else answer(url.startsWith(FIGURE_FOLDER) ? placeholderFor(url) : null, NOT_SERVED);
    },
    readPicture: (_path, answer) => answer(Texture.EMPTY.source),
  };
  SkeletonLoader.instance.releaseAll();
  for (const url of servedUrls) {
    loader.release(url);
    UiPackage.remove(url.slice(url.lastIndexOf('/') + 1, -'.json'.length));
  }
  servedUrls = [...sourcesByUrl.keys()];
}

/** Throws an error if the project has no such figure, for example because it has been renamed. */
function placeholderFor(figureUrl: string): Uint8Array {
  const [path = ''] = figureUrl.split('.');
  if (!(path in products)) throw new Error(`There is no figure "${path}"`);
  return encode(PLACEHOLDER_FIGURE);
}

const urlOf = (source: Source) =>
  source.content === 'package'
    ? `${source.folder}/${source.name}.json`
    : `${FIGURE_FOLDER}${source.path}.json`;

const encode = (data: unknown) => new TextEncoder().encode(JSON.stringify(data));

function fileOf(source: Source): Uint8Array {
  const file =
    files.get(source) ?? encode(source.content === 'package' ? packageData(source) : figureData(source));
  files.set(source, file);
  return file;
}

function packageData(source: PackageSource) {
  const { id, name } = source;
  const { items, pictures } = new PackagePlan(source);
  const pictureItems = pictures.items.map(({ id, name, art: { width, height } }): [string, PictureData] => [
    id,
    { type: 'picture', name, width, height, sheet: 0, frame: [0, 0, width, height] },
  ]);
  return { id, name, sheets: [], resolution: 1, items: { ...items, ...Object.fromEntries(pictureItems) } };
}

/** The figure's real bones and actions, but without pictures. */
function figureData(source: FigureSource): SkeletonData {
  const skins = source.skins.map(([name]) => ({ name, slots: {} }));
  return { ...bakeSkeleton(source), skins, sheet: 'none', resolution: 1, pictures: {} };
}
