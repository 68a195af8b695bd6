import { isDeepStrictEqual } from 'node:util';
import type { ComponentSource, PackageSource } from '#kit';
import type { ClipData, ComponentData } from '#toolkit';
import { ContentError } from './ContentError.ts';
import { componentData } from './componentData.ts';
import { counted } from './counted.ts';
import { ItemIds } from './ItemIds.ts';
import { PictureSet } from './PictureSet.ts';

const PACKAGE_ID_LENGTH = 8;

export interface PlannedComponent {
  readonly id: string;
  readonly source: ComponentSource;
}

/** A package as its description has it, with everything decided but the places of its pictures on the sheets. */
export class PackagePlan {
  readonly pictures: PictureSet;
  /** In the order of registration: those that the package names, then those that stand inside them. */
  readonly components: PlannedComponent[] = [];
  /** By item id. */
  readonly items: Record<string, ComponentData | ClipData> = {};
  private readonly ids: ItemIds;
  private readonly names = new Set<string>();
  private readonly byName = new Map<string, PlannedComponent>();

  constructor(readonly source: PackageSource) {
    const { id, name } = source;
    if (id.length !== PACKAGE_ID_LENGTH) throw new ContentError([name], `the id "${id}" needs 8 characters`);
    this.ids = new ItemIds(name);
    this.pictures = new PictureSet(this.ids);

    for (const [pictureName, art] of Object.entries(source.pictures ?? {}))
      this.pictures.name(this.claim(pictureName), art);
    for (const component of source.components) this.register(component);
    // The list grows while parts are met that stand only inside others.
    for (const component of this.components) {
      this.items[component.id] = componentData(component.source, {
        where: [name, component.source.name],
        pictureUrl: (art) => this.url(this.pictures.show(art).id),
        componentUrl: (nested) => this.url(this.register(nested).id),
      });
    }
    for (const [clipName, { frames, interval }] of Object.entries(source.clips ?? {})) {
      const [first] = frames;
      if (!first) throw new ContentError([name, clipName], 'a clip needs pictures');
      this.items[this.ids.make(this.claim(clipName))] = {
        type: 'clip',
        name: clipName,
        width: first.width,
        height: first.height,
        frames: frames.map((frame) => this.pictures.show(frame).id),
        interval,
      };
    }
  }

  url(itemId: string): string {
    return `ui://${this.source.id}${itemId}`;
  }

  /** The component's place in the package. The same one may have been described twice, but not two under one name. */
  register(described: ComponentSource): PlannedComponent {
    const where = [this.source.name, described.name];
    const source = counted(described, where);
    const known = this.byName.get(source.name);
    if (known) {
      if (known.source === source || isDeepStrictEqual(known.source, source)) return known;
      throw new ContentError(where, 'two different components have this name');
    }
    const id = source.id === undefined ? this.ids.make(source.name) : this.ids.fix(source.id, source.name);
    const component = { id, source };
    this.byName.set(this.claim(source.name), component);
    this.components.push(component);
    return component;
  }

  /** Components, pictures and clips are asked for by name alone, so one name is one thing. */
  private claim(name: string): string {
    if (this.names.has(name)) {
      throw new ContentError([this.source.name, name], 'two things of the package have this name');
    }
    this.names.add(name);
    return name;
  }
}
