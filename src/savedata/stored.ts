import { EventBus } from '#core/EventBus';
import { storage } from '#engine';

/**
 * A value that a game keeps beside the save, under a key of its own. It is stored as soon as it is set:
 *
 *     const level = storedNumber('stroll.level', 1);
 *     level.value++;
 *
 * At first, after all data was cleared, and where a damaged text is stored, it is the first value; a list is empty.
 */
export interface Stored<T> {
  value: T;
  /** Back to the first value. */
  clear(): void;
}

/** How each of them becomes its first value. */
const clearFunctions: (() => void)[] = [];

/** Gives all of them their first values, in every game. */
export function clearStored(): void {
  for (const clear of clearFunctions) clear();
}

/** For what the functions below don't offer. `sends` is the event that tells of every change. */
export function stored<T>(
  key: string,
  read: () => T,
  format: (value: T) => string,
  sends?: string,
): Stored<T> {
  const notify = () => {
    if (sends) EventBus.Send(sends);
  };
  const clear = () => {
    storage.remove(key);
    notify();
  };
  clearFunctions.push(clear);
  return {
    get value() {
      return read();
    },
    set value(value) {
      storage.write(key, format(value));
      notify();
    },
    clear,
  };
}

export const storedNumber = (key: string, first: number, sends?: string): Stored<number> =>
  stored(key, () => getItemNumber(key, first), String, sends);

/** "1" or "0". */
export const storedFlag = (key: string, first = false): Stored<boolean> =>
  stored(
    key,
    () => getItemNumber(key, Number(first)) === 1,
    (isOn) => (isOn ? '1' : '0'),
  );

/** Ids, for example, as "3 5 5". Whoever changes the list sets a new one. */
export const storedNumbers = (key: string): Stored<readonly number[]> =>
  stored(
    key,
    () =>
      getItemString(key, '')
        .split(' ')
        .map((text) => Number.parseFloat(text))
        .filter((number) => !Number.isNaN(number)),
    (numbers) => numbers.join(' '),
  );

/** Entries of any kind; `isEntry` sorts out damaged ones. The same list comes back until it is set anew. */
export function storedList<T>(key: string, isEntry: (entry: unknown) => entry is T): Stored<readonly T[]> {
  let text = '';
  let list: readonly T[] = [];
  const read = (): readonly T[] => {
    const latest = getItemString(key, '');
    if (latest !== text) {
      const entries = getItemObject(key, []);
      list = Array.isArray(entries) ? entries.filter(isEntry) : [];
      text = latest;
    }
    return list;
  };
  return stored(key, read, (entries) => JSON.stringify(entries));
}

// ---- Texts under a key

export const getItemString = (key: string, fallback: string): string => storage.read(key) ?? fallback;

export function getItemNumber(key: string, fallback: number): number {
  const number = Number(getItemString(key, `${fallback}`));
  return Number.isNaN(number) ? fallback : number;
}

/** What a text of JSON says. */
export function getItemObject(key: string, fallback: unknown): unknown {
  try {
    return JSON.parse(getItemString(key, ''));
  } catch {
    return fallback;
  }
}
