import { Button } from './Button.ts';
import { buildParts } from './buildParts.ts';
import type { ClassOf } from './Component.ts';
import { Component } from './Component.ts';
import { Label } from './Label.ts';
import type { LoadedPackage } from './LoadedPackage.ts';
import {
  addPackage,
  allPackages,
  findItem,
  getPackage,
  preferPackage,
  removePackage,
} from './LoadedPackage.ts';
import type { ComponentKind, PackageData } from './PackageData.ts';
import { ProgressBar } from './ProgressBar.ts';
import { Slider } from './Slider.ts';

export type ComponentClass = new () => Component;
/** A component class with the URL of its component. */
export type ComponentClassWithUrl = ComponentClass & { readonly URL: string };

const DEFAULT_CLASSES: Readonly<Record<ComponentKind, ComponentClass>> = {
  component: Component,
  button: Button,
  label: Label,
  progress: ProgressBar,
  slider: Slider,
};

const registeredClasses = new Map<string, ComponentClass>();
/** Classes that the builder has generated from package descriptions, by package name and URL. */
const generatedClasses = new Map<string, Map<string, ComponentClass>>();

/** Manages all loaded packages and creates their components. A single package is a `LoadedPackage`. */
export class UiPackage {
  static add(path: string, data: PackageData): LoadedPackage {
    return addPackage(path, data);
  }

  static get all(): readonly LoadedPackage[] {
    return allPackages();
  }

  static get(name: string): LoadedPackage | null {
    return getPackage(name);
  }

  static remove(name: string): void {
    removePackage(name);
  }

  /**
   * Sets the class of a component, wherever it is created: by code, inside other components or as a list row. The
   * latest registration counts.
   */
  static register(url: string, type: ComponentClass): void {
    registeredClasses.set(url, type);
  }

  /** Stores the generated class of a component for `bindAll`. Returns the URL. */
  static bind(packageName: string, url: string, type: ComponentClass): string {
    const classes = generatedClasses.get(packageName) ?? new Map<string, ComponentClass>();
    generatedClasses.set(packageName, classes.set(url, type));
    return url;
  }

  /** Registers all generated classes of a package. */
  static bindAll(packageName: string): void {
    for (const [url, type] of generatedClasses.get(packageName) ?? []) registeredClasses.set(url, type);
  }

  /** Returns the URL of an item, or null if the package or the name is unknown. */
  static urlOf(packageName: string, itemName: string): string | null {
    return getPackage(packageName)?.urlOf(itemName) ?? null;
  }

  /** Creates a component. Returns null if the package or the name is unknown. */
  static createObject(packageName: string, componentName: string): Component | null {
    const loadedPackage = getPackage(packageName);
    const url = loadedPackage?.urlOf(componentName);
    if (!loadedPackage || !url) return null;
    preferPackage(loadedPackage);
    return UiPackage.createFromUrl(url);
  }

  /** Creates a component. Throws an error unless it exists and is registered as `type`. */
  static create<T extends Component>(packageName: string, componentName: string, type: ClassOf<T>): T {
    const created = UiPackage.createObject(packageName, componentName);
    if (created instanceof type) return created;
    throw new Error(
      created
        ? `${packageName}/${componentName} is not registered as ${type.name}`
        : `there is no ${packageName}/${componentName}: is its package loaded?`,
    );
  }

  /** Creates the component with this URL. Returns null if no loaded package contains it. */
  static createFromUrl(url: string): Component | null {
    const item = findItem(url)?.item;
    if (item?.type !== 'component') return null;
    const ComponentClass = registeredClasses.get(url) ?? DEFAULT_CLASSES[item.kind];
    const component = new ComponentClass();
    component.name = item.name;
    component.beginBuild(item);
    buildParts(component, item, UiPackage.createFromUrl);
    component.finishBuild(item);
    return component;
  }
}
