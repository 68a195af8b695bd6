import type { ItemData, PackageData } from './PackageData.ts';
import { PackagePicture } from './picture/PackagePicture.ts';

const URL_PREFIX = 'ui://';
const PACKAGE_ID_LENGTH = 8;

const packagesByName = new Map<string, LoadedPackage>();
/**
 * Some packages share an id. URLs with this id then refer to the package from which a component was last created by
 * name.
 */
const preferredPackagesById = new Map<string, LoadedPackage>();

export interface FoundItem {
  readonly loadedPackage: LoadedPackage;
  readonly item: ItemData;
  readonly id: string;
}

/** A package whose description has been loaded. Finds its items by name and by id. */
export class LoadedPackage {
  private readonly idsByName = new Map<string, string>();
  private readonly pictures = new Map<string, PackagePicture>();

  constructor(
    readonly data: PackageData,
    /** The path of the description without its extension. The picture sheets are in the same folder. */
    readonly path: string,
  ) {
    for (const [id, item] of Object.entries(data.items)) this.idsByName.set(item.name, id);
  }

  get name(): string {
    return this.data.name;
  }

  get sheetUrls(): string[] {
    const folder = this.path.slice(0, this.path.lastIndexOf('/') + 1);
    return this.data.sheets.map((sheet) => folder + sheet);
  }

  /** Returns the URL of an item, or null if no item has this name. */
  urlOf(itemName: string): string | null {
    const id = this.idsByName.get(itemName);
    return id === undefined ? null : URL_PREFIX + this.data.id + id;
  }

  /** Returns the picture with this id. Everything that shows it shares the same object. */
  pictureOf(id: string): PackagePicture | null {
    const existing = this.pictures.get(id);
    if (existing) return existing;
    const item = this.data.items[id];
    if (item?.type !== 'picture') return null;
    const picture = new PackagePicture(item, this.sheetUrls[item.sheet] ?? '', this.data.resolution);
    this.pictures.set(id, picture);
    return picture;
  }
}

/** Adds a package and replaces any earlier one with the same name. */
export function addPackage(path: string, data: PackageData): LoadedPackage {
  const added = new LoadedPackage(data, path);
  packagesByName.set(data.name, added);
  return added;
}

export function removePackage(name: string): void {
  const loadedPackage = packagesByName.get(name);
  if (!loadedPackage) return;
  packagesByName.delete(name);
  if (preferredPackagesById.get(loadedPackage.data.id) === loadedPackage)
    preferredPackagesById.delete(loadedPackage.data.id);
}

/** Makes `findItem` look into this package first, before others with the same id. */
export function preferPackage(preferred: LoadedPackage): void {
  preferredPackagesById.set(preferred.data.id, preferred);
}

export function allPackages(): LoadedPackage[] {
  return [...packagesByName.values()];
}

export function getPackage(name: string): LoadedPackage | null {
  return packagesByName.get(name) ?? null;
}

/** Finds an item by its URL: "ui://", the id of the package and the id of the item. */
export function findItem(url: string): FoundItem | null {
  if (!url.startsWith(URL_PREFIX)) return null;
  const idStart = URL_PREFIX.length + PACKAGE_ID_LENGTH;
  const packageId = url.slice(URL_PREFIX.length, idStart);
  const id = url.slice(idStart);
  for (const loadedPackage of packagesWithId(packageId)) {
    const item = loadedPackage.data.items[id];
    if (item) return { loadedPackage, item, id };
  }
  return null;
}

/** Returns the packages that share an id, the preferred one first. */
function packagesWithId(id: string): LoadedPackage[] {
  const packages = allPackages().filter(({ data }) => data.id === id);
  const preferred = preferredPackagesById.get(id);
  return preferred ? [preferred, ...packages] : packages;
}
