import { DateUtil } from '#core/DateUtil';
import { EventBus } from '#core/EventBus';
import type { EventName, SendArguments } from '#core/EventName';
import { SaveStore } from './SaveStore.ts';

/**
 * Base class for the part of the save that belongs to one game. Its accessors read and change `gameData`, and every
 * change stores the whole save. Other properties of this class are not stored.
 */
export class SavePart<Fields extends object> {
  /** The contents of the save. `aliveTime` is the time at which it was last stored. */
  declare gameData: Fields & { aliveTime: number };

  /** Stores the save. */
  saveData(): void {
    this.gameData.aliveTime = DateUtil.getCrtTime();
    SaveStore.inst.save(this.gameData);
  }

  /** Stores the save, then sends the event. */
  protected saveAndSend<Payload extends readonly unknown[]>(
    event: EventName<Payload>,
    ...sent: SendArguments<Payload>
  ): void {
    this.saveData();
    EventBus.Send(event, ...sent);
  }

  /** Sends the event first, so listeners run before the save is stored. */
  protected sendAndSave<Payload extends readonly unknown[]>(
    event: EventName<Payload>,
    ...sent: SendArguments<Payload>
  ): void {
    EventBus.Send(event, ...sent);
    this.saveData();
  }
}

/** An accessor for one field. Setting it stores the save, and can send an event before or after that. */
interface SaveProperty<Field> {
  readonly field: Field;
  readonly eventAfterSave?: string;
  readonly eventBeforeSave?: string;
}

type PropertyValues<Fields, P extends Record<string, SaveProperty<keyof Fields>>> = {
  -readonly [Name in keyof P]: Fields[P[Name]['field']];
};

interface PartClass<Part extends SavePart<object> = SavePart<object>> {
  new (): Part;
  readonly prototype: Part;
  /** The fields with their initial values. */
  readonly Fields: new () => object;
}

/** Creates a base class for the part of one game, from the fields of the part and its simple accessors. */
export function createPartClass<
  Fields extends object,
  const P extends Record<string, SaveProperty<keyof Fields>>,
>(Fields: new () => Fields, properties: P): PartClass<SavePart<Fields> & PropertyValues<Fields, P>>;
export function createPartClass(
  Fields: new () => object,
  properties: Record<string, SaveProperty<string>>,
): PartClass {
  class Part extends SavePart<Record<string, unknown>> {
    static readonly Fields = Fields;
  }
  for (const [name, property] of Object.entries(properties))
    Object.defineProperty(Part.prototype, name, accessorFor(property));
  return Part;
}

/** Creates the getter and the setter of a property. */
function accessorFor({ field, eventAfterSave, eventBeforeSave }: SaveProperty<string>): PropertyDescriptor {
  return {
    get(this: SavePart<Record<string, unknown>>) {
      return this.gameData[field];
    },
    set(this: SavePart<Record<string, unknown>>, value: unknown) {
      this.gameData[field] = value;
      if (eventBeforeSave) EventBus.Send(eventBeforeSave);
      this.saveData();
      if (eventAfterSave) EventBus.Send(eventAfterSave);
    },
  };
}

/** The accessors of all parts together. */
type MembersOf<Parts> = Parts extends readonly [PartClass<infer First>, ...infer Rest]
  ? First & MembersOf<Rest>
  : unknown;

/** The type of the save that an object gives access to. */
type SaveOf<Owner> = Owner extends { gameData: infer Save } ? Save : never;

/** Creates the base class of `GameData`, which combines all parts. */
export function combineParts<const Parts extends readonly PartClass[]>(
  ...parts: Parts
): new () => MembersOf<Parts> & { newSave(): SaveOf<MembersOf<Parts>> };
/** The new class has all members of the parts. */
export function combineParts(...parts: readonly PartClass[]): new () => object {
  checkFieldNames(parts);
  return class AllParts extends SavePart<object> {
    static {
      for (const Part of parts) copyAccessors({ from: Part.prototype, to: AllParts.prototype });
    }

    constructor() {
      super();
      // Some parts have properties that are not stored, such as the coins of the current battle.
      for (const Part of parts) Object.assign(this, new Part());
    }

    /** Returns a save with the fields of all parts. */
    newSave(): object {
      return createSave(parts);
    }
  };
}

/** Throws an error if two parts have a field with the same name. */
function checkFieldNames(parts: readonly PartClass[]): void {
  const names = parts.flatMap(({ Fields }) => Object.keys(new Fields()));
  const duplicate = names.find((name, i) => names.indexOf(name) !== i);
  if (duplicate) throw new Error(`two parts of the save have a field "${duplicate}"`);
}

/** Creates a save with the fields of all parts, in the order of the parts. */
function createSave(parts: readonly PartClass[]): object {
  const fieldsByPart = parts.map(({ Fields }) => new Fields());
  return Object.assign({ aliveTime: DateUtil.getCrtTime() }, ...fieldsByPart);
}

/** Copies the accessors and methods of a class and of its base classes up to `SavePart`. */
function copyAccessors({ from, to }: { readonly from: object; readonly to: object }): void {
  if (from === SavePart.prototype) return;
  const { constructor: _, ...accessors } = Object.getOwnPropertyDescriptors(from);
  Object.defineProperties(to, accessors);
  copyAccessors({ from: Object.getPrototypeOf(from), to });
}
