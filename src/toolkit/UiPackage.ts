import { Button } from './Button.ts';
import { buildParts } from './buildParts.ts';
import type { ClassOf } from './Component.ts';
import { Component } from './Component.ts';
import { Label } from './Label.ts';
import type { LoadedPackage } from './LoadedPackage.ts';
import {
  addPackage,
  allPackages,
  bringToFront,
  findItem,
  packageNamed,
  removePackage,
} from './LoadedPackage.ts';
import type { ComponentKind, PackageData } from './PackageData.ts';
import { ProgressBar } from './ProgressBar.ts';
import { Slider } from './Slider.ts';

export type ComponentClass = new () => Component;
/** The class of one component of a package. */
export type BoundClass = ComponentClass & { readonly URL: string };

const KINDS: Readonly<Record<ComponentKind, ComponentClass>> = {
  component: Component,
  button: Button,
  label: Label,
  progress: ProgressBar,
  slider: Slider,
};

const registered = new Map<string, ComponentClass>();
/** The classes that were written from the packages' descriptions, as far as code names them: by package and address. */
const plain = new Map<string, Map<string, ComponentClass>>();

/** The packages by name, and the one way to make their components. */
export class UiPackage {
  static add(path: string, data: PackageData): LoadedPackage {
    return addPackage(path, data);
  }

  /** All that are known now. */
  static get all(): readonly LoadedPackage[] {
    return allPackages();
  }

  static get(name: string): LoadedPackage | null {
    return packageNamed(name);
  }

  static remove(name: string): void {
    removePackage(name);
  }

  /** The class of a component from now on, also inside others and as a row. The latest registration wins. */
  static register(url: string, type: ComponentClass): void {
    registered.set(url, type);
  }

  /** Makes a component's plain class known, for `bindAll`. Returns its address. */
  static bind(packageName: string, url: string, type: ComponentClass): string {
    const classes = plain.get(packageName) ?? new Map<string, ComponentClass>();
    plain.set(packageName, classes.set(url, type));
    return url;
  }

  /** Registers all plain classes of a package. */
  static bindAll(packageName: string): void {
    for (const [url, type] of plain.get(packageName) ?? []) registered.set(url, type);
  }

  /** The address of an item, or null when the package or the name is unknown. */
  static urlOf(packageName: string, itemName: string): string | null {
    return packageNamed(packageName)?.urlOf(itemName) ?? null;
  }

  /** A new component, or null when the package or the name is unknown. */
  static createObject(packageName: string, componentName: string): Component | null {
    const home = packageNamed(packageName);
    const url = home?.urlOf(componentName);
    if (!home || !url) return null;
    bringToFront(home);
    return UiPackage.createFromUrl(url);
  }

  /** A new component of a class that must be registered for it. */
  static create<T extends Component>(packageName: string, componentName: string, type: ClassOf<T>): T {
    const created = UiPackage.createObject(packageName, componentName);
    if (created instanceof type) return created;
    throw new Error(
      created
        ? `${packageName}/${componentName} is not registered as ${type.name}`
        : `there is no ${packageName}/${componentName}: is its package loaded?`,
    );
  }

  static createFromUrl(url: string): Component | null {
    const item = findItem(url)?.item;
    if (item?.type !== 'component') return null;
    const made = new (registered.get(url) ?? KINDS[item.kind])();
    made.name = item.name;
    made.build(item, () => buildParts(made, item, UiPackage.createFromUrl));
    return made;
  }
}
