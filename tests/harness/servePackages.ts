import { Texture } from 'pixi.js';
import type { SkeletonData } from '#animation';
import { bakeFigures } from '#build/figures/bake';
import { PackagePlan } from '#build/package/PackagePlan';
import { loader } from '#engine';
import type { FigureSource, PackageSource } from '#kit';
import { SkeletonLoader } from '#shell/SkeletonLoader';
import type { PictureData } from '#toolkit';
import { UiPackage } from '#toolkit';

type Source = PackageSource | FigureSource;

/** What a content module exports: a package, files of figures, or several of them. */
export type ServedContent = Source | readonly Source[];

let served: readonly string[] = [];

/** Why other files do not come: tests go on without them. */
export const NOT_SERVED = 'not served';

const FIGURE_FOLDER = 'subpack2/sk/';

/** Stands for the figures whose descriptions are not given, without which no game opens. It does nothing. */
const STIFF_FIGURE: SkeletonData = {
  box: [0, 0, 1, 1],
  bones: [],
  slots: [],
  skins: [{ name: 'plain', slots: {} }],
  actions: [],
  sheet: 'none',
  resolution: 1,
  pictures: {},
};

/** Screens and moves take their time to reckon: each file is made once, when it is first wanted. */
const made = new WeakMap<Source, Uint8Array>();

/**
 * Lets the loader find packages and figures without their sheets, straight from their descriptions, and nothing
 * else. What was served before is forgotten.
 */
export function servePackages(...content: readonly ServedContent[]): void {
  const sources = content.flat();
  const files = new Map(sources.map((source) => [urlOf(source), source]));
  loader.source = {
    bytes: (path, answer) => {
      const source = files.get(path.slice(loader.root.length));
      if (source) answer(fileOf(source));
      else answer(path.includes(FIGURE_FOLDER) ? encode(STIFF_FIGURE) : null, NOT_SERVED);
    },
    picture: (_path, answer) => answer(Texture.EMPTY.source),
  };
  SkeletonLoader.instance.releaseAll();
  for (const url of served) {
    loader.release(url);
    UiPackage.remove(url.slice(url.lastIndexOf('/') + 1, -'.json'.length));
  }
  served = [...files.keys()];
}

const urlOf = (source: Source) =>
  source.content === 'package'
    ? `${source.folder}/${source.name}.json`
    : `${FIGURE_FOLDER}${source.path}.json`;

const encode = (data: unknown) => new TextEncoder().encode(JSON.stringify(data));

function fileOf(source: Source): Uint8Array {
  const file =
    made.get(source) ?? encode(source.content === 'package' ? packageData(source) : figureData(source));
  made.set(source, file);
  return file;
}

function packageData(source: PackageSource) {
  const { id, name } = source;
  const { items, pictures } = new PackagePlan(source);
  const named = pictures.items.map(({ id, name, art: { width, height } }): [string, PictureData] => [
    id,
    { type: 'picture', name, width, height, sheet: 0, frame: [0, 0, width, height] },
  ]);
  return { id, name, sheets: [], resolution: 1, items: { ...items, ...Object.fromEntries(named) } };
}

/** Bones and actions as in the game; nothing hangs on them. */
function figureData(source: FigureSource): SkeletonData {
  const skins = source.skins.map(([name]) => ({ name, slots: {} }));
  return { ...bakeFigures(source), skins, sheet: 'none', resolution: 1, pictures: {} };
}
