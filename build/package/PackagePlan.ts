import { isDeepStrictEqual } from 'node:util';
import type { ClipSource, ComponentSource, PackageSource } from '#kit';
import type { ClipData, ComponentData } from '#toolkit';
import { ContentError } from './ContentError.ts';
import { componentData } from './componentData.ts';
import { fillIndexGaps } from './fillIndexGaps.ts';
import { ItemIds } from './ItemIds.ts';
import { PictureSet } from './PictureSet.ts';

const PACKAGE_ID_LENGTH = 8;

export interface PlannedComponent {
  readonly id: string;
  readonly source: ComponentSource;
}

/** Everything about a package except the positions of its pictures on the sheets. */
export class PackagePlan {
  readonly pictures: PictureSet;
  /** The components listed in the package, followed by those that are nested in others. */
  readonly components: PlannedComponent[] = [];
  /** By item id. */
  readonly items: Record<string, ComponentData | ClipData> = {};
  private readonly ids: ItemIds;
  private readonly names = new Set<string>();
  private readonly componentsByName = new Map<string, PlannedComponent>();

  constructor(readonly source: PackageSource) {
    const { id, name } = source;
    if (id.length !== PACKAGE_ID_LENGTH)
      throw new ContentError([name], `the id "${id}" must have ${PACKAGE_ID_LENGTH} characters`);
    this.ids = new ItemIds(name);
    this.pictures = new PictureSet(this.ids);
    this.addPictures();
    this.addComponents();
    this.addClips();
  }

  private addPictures(): void {
    for (const [name, art] of Object.entries(this.source.pictures ?? {})) {
      this.reserveName(name);
      this.pictures.addNamed(name, art);
    }
  }

  private addComponents(): void {
    for (const component of this.source.components) this.getOrAddComponent(component);
    // Converting a component adds those that are nested in it, so the list can grow after each step.
    for (let i = 0; i < this.components.length; i++) {
      const { id, source } = this.components[i]!;
      this.items[id] = this.convertComponent(source);
    }
  }

  private addClips(): void {
    for (const [name, clip] of Object.entries(this.source.clips ?? {})) {
      this.reserveName(name);
      this.items[this.ids.create(name)] = this.clipData(name, clip);
    }
  }

  private convertComponent(component: ComponentSource): ComponentData {
    return componentData(component, {
      location: [this.source.name, component.name],
      pictureUrl: (art) => this.url(this.pictures.getOrAddPicture(art).id),
      componentUrl: (nested) => this.url(this.getOrAddComponent(nested).id),
    });
  }

  private clipData(name: string, { frames, interval }: ClipSource): ClipData {
    const [first] = frames;
    if (!first) throw new ContentError([this.source.name, name], 'a clip needs at least one picture');
    return {
      type: 'clip',
      name,
      width: first.width,
      height: first.height,
      frames: frames.map((frame) => this.pictures.getOrAddPicture(frame).id),
      interval,
    };
  }

  url(itemId: string): string {
    return `ui://${this.source.id}${itemId}`;
  }

  /** Adds a component, unless it was added before. Two different components can't have the same name. */
  getOrAddComponent(description: ComponentSource): PlannedComponent {
    const { name } = description;
    const location = [this.source.name, name];
    // Parts can ask for a higher index than their position in the description.
    const source = fillIndexGaps(description, location);
    const existing = this.componentsByName.get(name);
    if (!existing) return this.addNewComponent(source);
    const isSameComponent = isDeepStrictEqual(existing.source, source);
    if (!isSameComponent) throw new ContentError(location, 'two different components have this name');
    return existing;
  }

  private addNewComponent(source: ComponentSource): PlannedComponent {
    const { name } = source;
    const id = source.id === undefined ? this.ids.create(name) : this.ids.reserve(source.id, name);
    const component = { id, source };
    this.reserveName(name);
    this.componentsByName.set(name, component);
    this.components.push(component);
    return component;
  }

  /** Components, pictures and clips are found by name, so they can't share one. */
  private reserveName(name: string): void {
    if (this.names.has(name))
      throw new ContentError([this.source.name, name], 'this name is used twice in the package');
    this.names.add(name);
  }
}
