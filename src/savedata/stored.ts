import { EventBus } from '#core/EventBus';
import { storage } from '#engine';

/**
 * A value that a game stores outside the save, under its own key. Setting it stores it at once:
 *
 *     const level = storedNumber('stroll.level', 1);
 *     level.value++;
 *
 * The value is its initial one if nothing is stored, if the stored text is damaged, and after "clear all data". Lists
 * are empty at first.
 */
export interface Stored<T> {
  value: T;
  /** Restores the initial value. */
  clear(): void;
}

/** The `clear` functions of all stored values. */
const clearFunctions: (() => void)[] = [];

/** Restores the initial values in all games. */
export function clearStored(): void {
  for (const clear of clearFunctions) clear();
}

/** Describes a stored value of any type. For common types, use the functions below. */
export function stored<T>(
  key: string,
  read: () => T,
  format: (value: T) => string,
  changeEvent?: string,
): Stored<T> {
  const notify = () => {
    if (changeEvent) EventBus.Send(changeEvent);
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

/** A number. `changeEvent` is sent after every change. */
export const storedNumber = (key: string, initialValue: number, changeEvent?: string): Stored<number> =>
  stored(key, () => getItemNumber(key, initialValue), String, changeEvent);

/** A value that is true or false. The stored text is "1" or "0". */
export const storedFlag = (key: string, initialValue = false): Stored<boolean> =>
  stored(
    key,
    () => getItemNumber(key, Number(initialValue)) === 1,
    (isOn) => (isOn ? '1' : '0'),
  );

/** A list of numbers, such as ids, stored as "3 5 5". To change the list, assign a new one. */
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

/** A list with entries of any type. `isEntry` removes damaged ones. Returns the same array until the value changes. */
export function storedList<T>(key: string, isEntry: (entry: unknown) => entry is T): Stored<readonly T[]> {
  // The latest list is kept, so that its text is parsed only once.
  let parsedText = '';
  let parsedList: readonly T[] = [];
  const read = (): readonly T[] => {
    const text = getItemString(key, '');
    const hasChanged = text !== parsedText;
    if (hasChanged) {
      const entries = parseJson(text, []);
      parsedList = Array.isArray(entries) ? entries.filter(isEntry) : [];
      parsedText = text;
    }
    return parsedList;
  };
  return stored(key, read, (entries) => JSON.stringify(entries));
}

// ---- Stored texts

/** Returns a stored text, or the fallback if there is none. */
export const getItemString = (key: string, fallback: string): string => storage.read(key) ?? fallback;

/** Returns a stored number, or the fallback if there is none or the text is damaged. */
export function getItemNumber(key: string, fallback: number): number {
  const number = Number(getItemString(key, `${fallback}`));
  return Number.isNaN(number) ? fallback : number;
}

/** Parses a stored JSON text. Returns the fallback if the text is missing or damaged. */
export function getItemObject(key: string, fallback: unknown): unknown {
  return parseJson(getItemString(key, ''), fallback);
}

function parseJson(text: string, fallback: unknown): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return fallback;
  }
}
