import { interfaceClock } from '../time/clocks.ts';

/**
 * Texts by key that are still there at the next start. Some runtimes fail to read now and then, store a moment later, or
 * refuse a write without an error.
 */
export interface Storage {
  read(key: string): string | null;
  /** Returns false if the text was refused. Reports the error, but never throws it. */
  write(key: string, text: string): boolean;
  remove(key: string): void;
}

/** Forgets its texts when the page closes. */
export class MemoryStorage implements Storage {
  readonly texts = new Map<string, string>();

  read(key: string): string | null {
    return this.texts.get(key) ?? null;
  }

  write(key: string, text: string): boolean {
    this.texts.set(key, text);
    return true;
  }

  remove(key: string): void {
    this.texts.delete(key);
  }
}

/** Some runtimes return these for a missing key, and older versions stored them when they had no value. */
const EMPTY_TEXTS: readonly string[] = ['', 'undefined', 'null', 'NaN'];

/** Used if the runtime has no storage. */
const noStorage: Storage = { read: () => null, write: () => false, remove() {} };

class PageStorage implements Storage {
  /** A full storage refuses every retry, so only the first error is reported. */
  private hasReported = false;

  read(key: string): string | null {
    return localStorage.getItem(key);
  }

  write(key: string, text: string): boolean {
    try {
      localStorage.setItem(key, text);
      return true;
    } catch (error) {
      if (!this.hasReported) console.error('storage write refused', key, error);
      this.hasReported = true;
      return false;
    }
  }

  remove(key: string): void {
    try {
      localStorage.removeItem(key);
    } catch (error) {
      console.error('storage remove refused', key, error);
    }
  }
}

const runtimeStorage: Storage = 'localStorage' in globalThis ? new PageStorage() : noStorage;
let usedStorage = runtimeStorage;

/** Some runtimes store late or fail only once. A text that is not stored after this time has been refused. */
const STORE_TIMEOUT_MS = 1000;
let isCheckScheduled = false;
let hasRefused = false;
let onRefused = (): void => {};

/** Texts that the current step or press has written, by key. They are stored at its end. */
const delayedWrites = new Map<string, string | (() => string)>();
let isDelayingWrites = false;

/** The latest text of each key that was read or written since the start. Later reads return it, not what is stored. */
const latestTexts = new Map<string, string>();
/** Keys whose latest text is not stored yet. The next write of any key tries them again, and so does a timer. */
const unsavedKeys = new Set<string>();
/**
 * Keys whose latest text was passed to the storage without an error. If it can't be read back after the timeout, it is
 * written again.
 */
const acceptedKeys = new Set<string>();
/** Keys that stay unchanged until the next start. If a save can't be read, it must not be replaced by default values. */
const protectedKeys = new Set<string>();
let hasStoppedSaving = false;

/** The storage that the whole package uses. */
export const storage = {
  read(key: string): string | null {
    storeDelayed(key);
    if (!latestTexts.has(key)) latestTexts.set(key, readFirstTime(key));
    const text = latestTexts.get(key) ?? '';
    return EMPTY_TEXTS.includes(text) ? null : text;
  },
  /** Reads the stored text again, because another page may have changed it. */
  reload(key: string): string | null {
    if (!unsavedKeys.has(key)) latestTexts.delete(key);
    return storage.read(key);
  },
  /**
   * Restores our text after another page has overwritten it. Does nothing if we have only read the key, because the text
   * may belong to another game.
   */
  rewrite(key: string): void {
    const text = latestTexts.get(key);
    if (text && acceptedKeys.has(key)) storage.write(key, text);
  },
  /**
   * Stores at once, or at the end of the current step or press: a text that changes many times is then stored once. Pass
   * a function if the text is expensive to make.
   */
  write(key: string, text: string | (() => string)): void {
    delayedWrites.set(key, text);
    if (!isDelayingWrites) storeDelayed(key);
  },
  /** Stores at once and returns whether that worked. A refused text is not retried. */
  writeNow(key: string, text: string): boolean {
    const isStored = store(key, text);
    if (isStored) latestTexts.set(key, text);
    return isStored;
  },
  remove(key: string): void {
    delayedWrites.delete(key);
    unsavedKeys.delete(key);
    latestTexts.set(key, '');
    if (!hasStoppedSaving && !protectedKeys.has(key)) usedStorage.remove(key);
  },
  /** Whether reading this key has failed. It then stays as it is until the next start. */
  isUnreadable(key: string): boolean {
    return protectedKeys.has(key);
  },
  /** Keeps what is stored under this key until the next start: later writes are not stored. */
  protect(key: string): void {
    protectedKeys.add(key);
  },
  /** Calls `run` once, when the storage has refused a write; immediately if it already has. */
  whenRefused(run: () => void): void {
    if (hasRefused) run();
    else onRefused = run;
  },
  /** Stops saving. Later changes are lost when the page closes. */
  stopSaving(): void {
    hasStoppedSaving = true;
  },
};

/**
 * Runs a step or the handler of a press, then stores everything that it has written. The page can't close in between, so
 * nothing is lost.
 */
export function batchWrites(run: () => void): void {
  isDelayingWrites = true;
  try {
    run();
  } finally {
    isDelayingWrites = false;
    for (const key of [...delayedWrites.keys()]) storeDelayed(key);
  }
}

function storeDelayed(key: string): void {
  const text = delayedWrites.get(key);
  if (text === undefined) return;
  delayedWrites.delete(key);
  latestTexts.set(key, typeof text === 'string' ? text : text());
  unsavedKeys.add(key);
  acceptedKeys.delete(key);
  storeUnsaved();
}

function storeUnsaved(): void {
  if (hasStoppedSaving) return;
  for (const key of unsavedKeys)
    if (!acceptedKeys.has(key) && store(key, latestTexts.get(key) ?? '')) unsavedKeys.delete(key);
  if (unsavedKeys.size === 0 || isCheckScheduled) return;
  isCheckScheduled = true;
  const earlierTexts = new Map([...unsavedKeys].map((key) => [key, readSafely(key)]));
  interfaceClock.once(STORE_TIMEOUT_MS, storage, checkUnsaved, [earlierTexts]);
}

/** Stores a text and reads it back, because some storages refuse without an error. */
function store(key: string, text: string): boolean {
  if (protectedKeys.has(key) || !usedStorage.write(key, text)) return false;
  acceptedKeys.add(key);
  return isStored(key, text);
}

const isStored = (key: string, text: string) => (readSafely(key) ?? '') === text;

function checkUnsaved(earlierTexts: ReadonlyMap<string, string | null | undefined>): void {
  isCheckScheduled = false;
  for (const key of unsavedKeys) if (isStored(key, latestTexts.get(key) ?? '')) unsavedKeys.delete(key);
  // If the stored text has changed since then, the storage is only late.
  const isStuck = (key: string) => unsavedKeys.has(key) && readSafely(key) === earlierTexts.get(key);
  const stuck = [...earlierTexts.keys()].filter(isStuck);
  for (const key of stuck) acceptedKeys.delete(key);
  storeUnsaved();
  if (hasRefused || !stuck.some(isStuck)) return;
  hasRefused = true;
  onRefused();
}

/** Reads a key for the first time since the start. Tries again if there is no text, as the storage may have failed. */
function readFirstTime(key: string): string {
  let text = readSafely(key);
  if (EMPTY_TEXTS.includes(text ?? '')) text = readSafely(key);
  if (text === undefined) {
    // The storage may have recovered in the meantime, so read the key once more before it counts as missing.
    if (failsForMissingKeys(`${key}?`)) return readSafely(key) ?? '';
    console.error('storage read failed: the key stays unchanged until the next start', key);
    protectedKeys.add(key);
  }
  return text ?? '';
}

/** Some storages fail to read a key that they don't have, but work otherwise. Tries it with a key that nobody uses. */
function failsForMissingKeys(unusedKey: string): boolean {
  if (readSafely(unusedKey) !== undefined) return false;
  const works = store(unusedKey, 'x');
  usedStorage.remove(unusedKey);
  return works;
}

/** Returns undefined if the storage fails. */
function readSafely(key: string): string | null | undefined {
  try {
    // Some runtimes return undefined for a missing key.
    return usedStorage.read(key) ?? null;
  } catch {
    return undefined;
  }
}

/** Replaces the storage, for tests. Null restores the one of the runtime. */
export function useStorage(other: Storage | null): void {
  for (const keys of [latestTexts, unsavedKeys, acceptedKeys, protectedKeys]) keys.clear();
  hasStoppedSaving = isCheckScheduled = hasRefused = false;
  usedStorage = other ?? runtimeStorage;
}
