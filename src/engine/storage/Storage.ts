import { interfaceClock } from '../time/clocks.ts';

/**
 * Keeps texts until the next start, each under its own key. Some runtimes fail to read now and then, store a moment
 * later, or refuse a write without an error.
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

/** Some runtimes return these texts for a missing key. Older versions have stored them in place of missing values. */
const TEXTS_FOR_NO_VALUE: readonly string[] = ['', 'undefined', 'null', 'NaN'];

/** Replaces the storage if the runtime has none. Every write fails. */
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

/** Texts that were written during the current step or press, by key. They are stored when the step or press ends. */
const delayedWrites = new Map<string, string | (() => string)>();
let isDelayingWrites = false;

/** The latest text of each key that was read or written since the start. Reads return this text, not the stored one. */
const latestTexts = new Map<string, string>();
/**
 * Keys whose latest text can't be read back from the storage yet. They are tried again with every write of any key, and
 * after `STORE_TIMEOUT_MS`.
 */
const unsavedKeys = new Set<string>();
/**
 * Keys whose latest text the storage has accepted without an error. They may still be unsaved, because some storages
 * store late. They are written again only if the text can't be read back after `STORE_TIMEOUT_MS`.
 */
const acceptedKeys = new Set<string>();
/**
 * Keys whose stored text stays unchanged until the next start. If a save can't be read, it must not be replaced by
 * default values.
 */
const keysKeptUntilRestart = new Set<string>();
let hasStoppedSaving = false;

/** The storage that the whole package uses. */
export const storage = {
  read(key: string): string | null {
    storeDelayed(key);
    if (!latestTexts.has(key)) latestTexts.set(key, readInitialText(key));
    const text = latestTexts.get(key) ?? '';
    return TEXTS_FOR_NO_VALUE.includes(text) ? null : text;
  },
  /** Reads the stored text again, because another page may have changed it. */
  reload(key: string): string | null {
    if (!unsavedKeys.has(key)) latestTexts.delete(key);
    return storage.read(key);
  },
  /**
   * Writes our latest text again after another page has overwritten it. Does nothing if we have only read the key,
   * because the text may belong to another game.
   */
  rewrite(key: string): void {
    const text = latestTexts.get(key);
    if (text && acceptedKeys.has(key)) storage.write(key, text);
  },
  /**
   * Stores at once, or at the end of the current step or press: a text that changes many times is then stored once.
   * Pass a function if the text is expensive to make.
   */
  write(key: string, text: string | (() => string)): void {
    delayedWrites.set(key, text);
    if (!isDelayingWrites) storeDelayed(key);
  },
  /** Stores at once and returns whether that worked. A refused text is not retried. */
  writeNow(key: string, text: string): boolean {
    const isStored = writeAndReadBack(key, text);
    if (isStored) latestTexts.set(key, text);
    return isStored;
  },
  /** Removes a text. Reads return null from now on, even if the text has to stay in the storage. */
  remove(key: string): void {
    delayedWrites.delete(key);
    unsavedKeys.delete(key);
    // An empty text counts as missing. Without it, the next read would find the stored text if that stays.
    latestTexts.set(key, '');
    const canRemove = !hasStoppedSaving && !keysKeptUntilRestart.has(key);
    if (canRemove) usedStorage.remove(key);
  },
  /** Keeps the stored text of a key until the next start. Texts that are written to the key are not stored. */
  keepUntilRestart(key: string): void {
    keysKeptUntilRestart.add(key);
  },
  /** Whether the stored text of a key is kept until the next start. This is so if reading the key has failed. */
  isKeptUntilRestart(key: string): boolean {
    return keysKeptUntilRestart.has(key);
  },
  /** Calls `run` once when the storage refuses a write, or immediately if this has already happened. */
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
 * Runs a step or the handler of a press. All texts that are written meanwhile are stored at the end. Nothing is lost,
 * because a page never closes while a function is running.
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

/** Stores the text that a key was given during the current step or press, if there is one. */
function storeDelayed(key: string): void {
  const textOrGetter = delayedWrites.get(key);
  if (textOrGetter === undefined) return;
  delayedWrites.delete(key);
  const text = typeof textOrGetter === 'string' ? textOrGetter : textOrGetter();
  latestTexts.set(key, text);
  unsavedKeys.add(key);
  // The storage has accepted only the previous text, so the new one still has to be written.
  acceptedKeys.delete(key);
  storeUnsaved();
}

/**
 * Writes the texts that the storage has not accepted yet. Keys whose text can't be read back stay unsaved, and are
 * checked again after `STORE_TIMEOUT_MS`.
 */
function storeUnsaved(): void {
  if (hasStoppedSaving) return;
  for (const key of unsavedKeys) {
    // The storage has accepted this text and may only be late. So the text is not written a second time here.
    if (acceptedKeys.has(key)) continue;
    const canBeReadBack = writeAndReadBack(key, latestTexts.get(key) ?? '');
    if (canBeReadBack) unsavedKeys.delete(key);
  }
  const needsCheck = unsavedKeys.size > 0 && !isCheckScheduled;
  if (!needsCheck) return;
  isCheckScheduled = true;
  // `retryUnsaved` compares these texts with the later ones, to find out whether the storage is only late.
  const storedBeforeTimeout = new Map([...unsavedKeys].map((key) => [key, readSafely(key)]));
  interfaceClock.once(STORE_TIMEOUT_MS, storage, retryUnsaved, [storedBeforeTimeout]);
}

/** Stores a text and returns whether it can be read back, because some storages refuse without an error. */
function writeAndReadBack(key: string, text: string): boolean {
  if (keysKeptUntilRestart.has(key) || !usedStorage.write(key, text)) return false;
  acceptedKeys.add(key);
  return isStored(key, text);
}

const isStored = (key: string, text: string) => (readSafely(key) ?? '') === text;

/**
 * Runs after `STORE_TIMEOUT_MS`. Writes unsaved texts again if the storage still has the same texts as before the
 * timeout. If that doesn't help, the storage has refused them.
 */
function retryUnsaved(storedBeforeTimeout: ReadonlyMap<string, string | null | undefined>): void {
  isCheckScheduled = false;
  // Late storages have stored some of the texts by now.
  for (const key of unsavedKeys) if (isStored(key, latestTexts.get(key) ?? '')) unsavedKeys.delete(key);
  // The storage does nothing for a key if its stored text is still the same as before the timeout.
  const isStuck = (key: string) => unsavedKeys.has(key) && readSafely(key) === storedBeforeTimeout.get(key);
  const stuckKeys = [...storedBeforeTimeout.keys()].filter(isStuck);
  // The second attempt. `storeUnsaved` only writes texts that don't count as accepted.
  for (const key of stuckKeys) acceptedKeys.delete(key);
  storeUnsaved();
  // The player is told only once.
  if (hasRefused) return;
  const isStillStuck = stuckKeys.some(isStuck);
  if (!isStillStuck) return;
  hasRefused = true;
  onRefused();
}

/**
 * Returns the text that was stored under a key before this start. Reads a missing key twice, because some storages fail
 * now and then. A key that can't be read stays unchanged until the next start.
 */
function readInitialText(key: string): string {
  let text = readSafely(key);
  const seemsMissing = TEXTS_FOR_NO_VALUE.includes(text ?? '');
  if (seemsMissing) text = readSafely(key);
  const hasFailed = text === undefined;
  if (hasFailed) {
    // Some storages fail for every missing key. Reading a key that is never stored shows whether this one does.
    const neverStoredKey = `${key}?`;
    const isProbablyMissing = failsForMissingKeys(neverStoredKey);
    // The storage may have recovered in the meantime, so read the key once more before it counts as missing.
    if (isProbablyMissing) return readSafely(key) ?? '';
    console.error('storage read failed: the key stays unchanged until the next start', key);
    keysKeptUntilRestart.add(key);
  }
  return text ?? '';
}

/** Whether the storage works, but fails to read missing keys. */
function failsForMissingKeys(neverStoredKey: string): boolean {
  if (readSafely(neverStoredKey) !== undefined) return false;
  const works = writeAndReadBack(neverStoredKey, 'x');
  usedStorage.remove(neverStoredKey);
  return works;
}

/** Returns the stored text, null if the key is missing, or undefined if the storage fails. */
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
  for (const keys of [latestTexts, unsavedKeys, acceptedKeys, keysKeptUntilRestart]) keys.clear();
  hasStoppedSaving = isCheckScheduled = hasRefused = false;
  usedStorage = other ?? runtimeStorage;
}
