import { isDeepStrictEqual } from 'node:util';
import type { ClipSource, ComponentSource, PackageSource } from '#kit';
import type { ClipData, ComponentData } from '#toolkit';
import { ContentError } from './ContentError.ts';
import { componentData } from './componentData.ts';
import { ItemIds } from './ItemIds.ts';
import { PictureSet } from './PictureSet.ts';
import { withFixedIndices } from './withFixedIndices.ts';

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

    for (const [pictureName, art] of Object.entries(source.pictures ?? {}))
      this.pictures.addNamed(this.claimName(pictureName), art);
    for (const component of source.components) this.register(component);
    // The list grows during the loop, when nested components are found.
    for (const { id, source } of this.components) this.items[id] = this.convertComponent(source);
    for (const [clipName, clip] of Object.entries(source.clips ?? {}))
      this.items[this.ids.create(this.claimName(clipName))] = this.clipData(clipName, clip);
  }

  private convertComponent(component: ComponentSource): ComponentData {
    return componentData(component, {
      location: [this.source.name, component.name],
      pictureUrl: (art) => this.url(this.pictures.itemFor(art).id),
      componentUrl: (nested) => this.url(this.register(nested).id),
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
      frames: frames.map((frame) => this.pictures.itemFor(frame).id),
      interval,
    };
  }

  url(itemId: string): string {
    return `ui://${this.source.id}${itemId}`;
  }

  /** Adds a component, unless it was added before. Two different components can't have the same name. */
  register(described: ComponentSource): PlannedComponent {
    const location = [this.source.name, described.name];
    const source = withFixedIndices(described, location);
    const existing = this.componentsByName.get(source.name);
    if (existing && isDeepStrictEqual(existing.source, source)) return existing;
    if (existing) throw new ContentError(location, 'two different components have this name');
    const id =
      source.id === undefined ? this.ids.create(source.name) : this.ids.reserve(source.id, source.name);
    const component = { id, source };
    this.componentsByName.set(this.claimName(source.name), component);
    this.components.push(component);
    return component;
  }

  /** Components, pictures and clips are found by name, so they can't share one. */
  private claimName(name: string): string {
    if (this.names.has(name)) {
      throw new ContentError([this.source.name, name], 'this name is used twice in the package');
    }
    this.names.add(name);
    return name;
  }
}
