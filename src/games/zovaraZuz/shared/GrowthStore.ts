import { EventBus } from '#core/EventBus';
import type { Stored } from '#savedata/stored';
import { getItemNumber, getItemObject, getItemString, stored, storedList } from '#savedata/stored';
import { ZovaraZuzEvents } from './ZovaraZuzEvents.ts';

export enum GoodsType {
  /** Swords and computer mice. */
  Weapon = 0,
  /** Pellets, pills and chests. */
  Pellet = 1,
}

/** Stands for empty hands, in place of the id of a weapon. */
export const NO_WEAPON_ID = 0;

/** Goods of one kind in the bag. `id` refers to the table of weapons or of pellets, depending on `type`. */
export interface BagEntry {
  readonly id: number;
  readonly type: GoodsType;
  readonly count: number;
}

export const areSameGoods = (a: BagEntry | undefined | null, b: BagEntry | undefined | null): boolean =>
  !!a && !!b && a.id === b.id && a.type === b.type;

function isBagEntry(entry: unknown): entry is BagEntry {
  if (typeof entry !== 'object' || entry === null) return false;
  const { id, type, count }: Partial<BagEntry> = entry;
  return typeof id === 'number' && typeof count === 'number' && (type === 0 || type === 1);
}

/** For attack and hit points. Replaces 0 and negative numbers, because a player couldn't continue with them. */
export function storedPositiveNumber(key: string, initialValue: number): Stored<number> {
  const read = () => {
    const value = getItemNumber(key, initialValue);
    return value > 0 ? value : initialValue;
  };
  return stored(key, read, String);
}

/** Sent instead of an index if entries were added to the bag or removed from it. */
const ENTRIES_ADDED_OR_REMOVED = -1;

type StoredFields = Readonly<Record<string, Stored<unknown>>>;
type FieldValues<F extends StoredFields> = { -readonly [Name in keyof F]: F[Name]['value'] };

/** Stores the bag and the progress of one game. Every change is stored immediately. */
class GrowthStore {
  readonly getItemString = getItemString;
  readonly getItemNumber = getItemNumber;
  readonly getItemObject = getItemObject;

  /** The changed bag while listeners are being notified. It is stored afterwards. */
  private unsavedBag: readonly BagEntry[] | null = null;

  constructor(
    private readonly bag: Stored<readonly BagEntry[]>,
    private readonly fields: StoredFields,
  ) {
    for (const [name, field] of Object.entries(fields)) this.addProperty(name, field);
    this.storeAllValues();
  }

  /** Adds a property that reads and changes the stored value itself. */
  private addProperty(name: string, field: Stored<unknown>): void {
    Object.defineProperty(this, name, {
      get: () => field.value,
      set: (value: unknown) => {
        field.value = value;
      },
    });
  }

  get equipment(): readonly BagEntry[] {
    return this.unsavedBag ?? this.bag.value;
  }
  set equipment(equipment: readonly BagEntry[]) {
    this.unsavedBag = null;
    this.bag.value = equipment;
  }

  /** Resets all fields to their initial values. */
  clearGameData(): void {
    this.equipment = [];
    for (const field of Object.values(this.fields)) field.clear();
    this.storeAllValues();
  }

  /** Adds goods to the bag. The first ones of a kind get a new entry at the end. */
  addProp(id: number, type: GoodsType, count = 1): void {
    const index = this.indexOf(id, type);
    const entry = this.equipment[index];
    if (entry) this.changeEntryCount(index, entry, entry.count + count);
    else this.changeBag([...this.equipment, { id, type, count }], ENTRIES_ADDED_OR_REMOVED);
    this.storeBag();
  }

  /** Removes goods from the bag. The entry disappears when nothing is left. */
  useProp(id: number, type: GoodsType, usedCount = 1): void {
    const index = this.indexOf(id, type);
    const entry = this.equipment[index];
    if (entry && entry.count > usedCount) this.changeEntryCount(index, entry, entry.count - usedCount);
    else if (entry) this.changeBag(this.equipment.toSpliced(index, 1), ENTRIES_ADDED_OR_REMOVED);
    this.storeBag();
  }

  /** Whether the bag contains goods of this type, or of one kind if `id` is given. */
  owns(type: GoodsType, id?: number): boolean {
    return this.equipment.some((entry) => entry.type === type && (id === undefined || entry.id === id));
  }

  private indexOf(id: number, type: GoodsType): number {
    return this.equipment.findIndex((entry) => entry.id === id && entry.type === type);
  }

  private changeEntryCount(index: number, entry: BagEntry, newCount: number): void {
    this.changeBag(this.equipment.with(index, { ...entry, count: newCount }), index);
  }

  /** Notifies listeners of the changed bag. Call `storeBag` afterwards. */
  private changeBag(changedBag: readonly BagEntry[], changedIndex: number): void {
    this.unsavedBag = changedBag;
    EventBus.Send(ZovaraZuzEvents.MVC_UPDATE_EQUIPMENT_LIST, [changedIndex]);
  }

  private storeBag(): void {
    const currentBag = this.equipment;
    this.unsavedBag = null;
    this.bag.value = currentBag;
  }

  /** Stores all values, so that every key exists after the first start. */
  private storeAllValues(): void {
    this.storeBag();
    for (const field of Object.values(this.fields)) {
      const currentValue = field.value;
      field.value = currentValue;
    }
  }
}

/**
 * Returns a base class for the saved progress of a game, with the bag and a property for each field. A property is
 * stored as soon as it is set.
 *
 *     class Data extends growthStore('Game_bag', { coin: storedNumber('Game_coin', 0) }) {}
 */
export function growthStore<const F extends StoredFields>(
  bagKey: string,
  fields: F,
): new () => GrowthStore & FieldValues<F>;
export function growthStore(bagKey: string, fields: StoredFields): new () => GrowthStore {
  const bag = storedList(bagKey, isBagEntry);
  return class extends GrowthStore {
    constructor() {
      super(bag, fields);
    }
  };
}
