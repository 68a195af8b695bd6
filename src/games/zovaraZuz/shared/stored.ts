import { storage } from '#engine';

/** A value with a key of its own in the local storage. */
export interface Stored<T> {
  readonly key: string;
  read(): T;
  write(value: T): void;
  /** The event that tells of every change. */
  readonly sends?: string;
}

/** What older versions wrote where they had nothing. */
const NOTHING = ['', 'undefined', 'null'];

function getItemString(key: string): string | null {
  const text = storage.read(key);
  return text === null || NOTHING.includes(text) ? null : text;
}

function getItemNumber(key: string, fallback: number): number {
  const number = Number(getItemString(key) ?? fallback);
  return Number.isNaN(number) ? fallback : number;
}

export function storedNumber(key: string, fallback: number, sends?: string): Stored<number> {
  return {
    key,
    sends,
    read: () => getItemNumber(key, fallback),
    write: (value) => storage.write(key, `${value}`),
  };
}

/** Strength or life: a player who had none of it could never go on. */
export function storedStrength(key: string, fallback: number): Stored<number> {
  const stored = storedNumber(key, fallback);
  return {
    ...stored,
    read: () => {
      const strength = stored.read();
      return strength > 0 ? strength : fallback;
    },
  };
}

/** "1" or "0". */
export function storedFlag(key: string): Stored<boolean> {
  return {
    key,
    read: () => getItemNumber(key, 0) === 1,
    write: (value) => storage.write(key, value ? '1' : '0'),
  };
}

/** Entries that are none, and whatever is no list, are left out. */
export function storedList<T>(key: string, isEntry: (entry: unknown) => entry is T): Stored<T[]> {
  return {
    key,
    read: () => {
      try {
        const list: unknown = JSON.parse(getItemString(key) ?? '[]');
        return Array.isArray(list) ? list.filter(isEntry) : [];
      } catch {
        return [];
      }
    },
    write: (value) => storage.write(key, JSON.stringify(value)),
  };
}
