import type { ItemData, PackageData } from './PackageData.ts';
import { PackagePicture } from './picture/PackagePicture.ts';

const URL_START = 'ui://';
const ID_LENGTH = 8;

const packages = new Map<string, LoadedPackage>();
/** Packages may share an id: the one of which something was made by name last answers for it. */
const packagesById = new Map<string, LoadedPackage>();

export interface FoundItem {
  readonly home: LoadedPackage;
  readonly item: ItemData;
  readonly id: string;
}

/** One package whose description has been read: its items by name and by id. */
export class LoadedPackage {
  private readonly idsByName = new Map<string, string>();
  private readonly pictures = new Map<string, PackagePicture>();

  constructor(
    readonly data: PackageData,
    /** The path of the package without its extension; its sheets lie beside it. */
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

  /** The address of an item by its name. */
  urlOf(itemName: string): string | null {
    const id = this.idsByName.get(itemName);
    return id === undefined ? null : URL_START + this.data.id + id;
  }

  /** The picture of an item: one for all who show it. */
  pictureOf(id: string): PackagePicture | null {
    const known = this.pictures.get(id);
    if (known) return known;
    const item = this.data.items[id];
    if (item?.type !== 'picture') return null;
    const picture = new PackagePicture(item, this.sheetUrls[item.sheet] ?? '', this.data.resolution);
    this.pictures.set(id, picture);
    return picture;
  }
}

/** Makes a package known. A second one of the same name takes the first one's place. */
export function addPackage(path: string, data: PackageData): LoadedPackage {
  const added = new LoadedPackage(data, path);
  packages.set(data.name, added);
  return added;
}

export function removePackage(name: string): void {
  const home = packages.get(name);
  if (!home) return;
  packages.delete(name);
  if (packagesById.get(home.data.id) === home) packagesById.delete(home.data.id);
}

/** Lets a package answer for its id before all others that carry it. */
export function bringToFront(home: LoadedPackage): void {
  packagesById.set(home.data.id, home);
}

export function allPackages(): LoadedPackage[] {
  return [...packages.values()];
}

export function packageNamed(name: string): LoadedPackage | null {
  return packages.get(name) ?? null;
}

/** The item at an address. Where several packages carry the same id, the others serve for what the one in front lacks. */
export function findItem(url: string): FoundItem | null {
  if (!url.startsWith(URL_START)) return null;
  const packageId = url.slice(URL_START.length, URL_START.length + ID_LENGTH);
  const id = url.slice(URL_START.length + ID_LENGTH);
  for (const home of [packagesById.get(packageId), ...packages.values()]) {
    const item = home?.data.id === packageId ? home.data.items[id] : undefined;
    if (home && item) return { home, item, id };
  }
  return null;
}
