import { DateUtil } from '#core/DateUtil';
import { EventBus } from '#core/EventBus';
import type { EventName, SendArguments } from '#core/EventName';
import { SaveStore } from './SaveStore.ts';

/**
 * One game's accessors to its own fields of the save object. Whatever changes a field writes the whole save.
 * Plain values that a part declares itself are kept for this run only.
 */
export class SavePart<Fields extends object> {
  declare gameData: Fields & { aliveTime: number };

  saveData(): void {
    this.gameData.aliveTime = DateUtil.getCrtTime();
    SaveStore.inst.save(this.gameData);
  }

  protected saveAndSend<Payload extends readonly unknown[]>(
    event: EventName<Payload>,
    ...sent: SendArguments<Payload>
  ): void {
    this.saveData();
    EventBus.Send(event, ...sent);
  }

  /** The listeners run before the write. */
  protected sendAndSave<Payload extends readonly unknown[]>(
    event: EventName<Payload>,
    ...sent: SendArguments<Payload>
  ): void {
    EventBus.Send(event, ...sent);
    this.saveData();
  }
}

/** An accessor that reads and sets one field; setting it saves, and sends an event after or before that. */
interface Property<Field> {
  readonly field: Field;
  readonly sends?: string;
  readonly sendsFirst?: string;
}

type Properties<Fields, P extends Record<string, Property<keyof Fields>>> = {
  -readonly [Name in keyof P]: Fields[P[Name]['field']];
};

interface PartClass<Part extends SavePart<object> = SavePart<object>> {
  new (): Part;
  readonly prototype: Part;
  /** The fields with their values in a new save. */
  readonly Fields: new () => object;
}

/** The base of a game's part: its fields, and the accessors that only read and set one of them. */
export function savePart<Fields extends object, const P extends Record<string, Property<keyof Fields>>>(
  Fields: new () => Fields,
  properties: P,
): PartClass<SavePart<Fields> & Properties<Fields, P>>;
export function savePart(Fields: new () => object, properties: Record<string, Property<string>>): PartClass {
  class Part extends SavePart<Record<string, unknown>> {
    static readonly Fields = Fields;
  }
  for (const [name, { field, sends, sendsFirst }] of Object.entries(properties)) {
    Object.defineProperty(Part.prototype, name, {
      get(this: Part) {
        return this.gameData[field];
      },
      set(this: Part, value: unknown) {
        this.gameData[field] = value;
        if (sendsFirst) EventBus.Send(sendsFirst);
        this.saveData();
        if (sends) EventBus.Send(sends);
      },
    });
  }
  return Part;
}

type All<Parts> = Parts extends readonly [PartClass<infer First>, ...infer Rest]
  ? First & All<Rest>
  : unknown;

type SaveOf<Owner> = Owner extends { gameData: infer Save } ? Save : never;

/**
 * One class with the accessors of all parts; its save object has their fields, in the order of the parts. Two fields of
 * one name would overwrite each other.
 */
export function combined<const Parts extends readonly PartClass[]>(
  ...parts: Parts
): new () => All<Parts> & { newSave(): SaveOf<All<Parts>> };
export function combined(...parts: readonly PartClass[]): new () => object {
  const fields = parts.flatMap((part) => Object.keys(new part.Fields()));
  const twice = fields.find((field, i) => fields.indexOf(field) !== i);
  if (twice) throw new Error(`two parts of the save have a field "${twice}"`);
  class Combined extends SavePart<object> {
    constructor() {
      super();
      for (const Part of parts) Object.assign(this, new Part());
    }

    newSave(): object {
      return Object.assign({ aliveTime: DateUtil.getCrtTime() }, ...parts.map((part) => new part.Fields()));
    }
  }
  for (const part of parts) {
    for (let from: object = part.prototype; from !== SavePart.prototype; from = Object.getPrototypeOf(from)) {
      const { constructor: _, ...members } = Object.getOwnPropertyDescriptors(from);
      Object.defineProperties(Combined.prototype, members);
    }
  }
  return Combined;
}
