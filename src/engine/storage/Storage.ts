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

/** Texts by key that were written while `batchWrites` was running. They are stored at its end. */
const delayedWrites = new Map<string, string | (() => string)>();
let isDelayingWrites = false;

/** The latest text of each key that was read or written since the start. Reads return this text, not the stored one. */
const latestTexts = new Map<string, string>();
/**
 * Keys whose latest text can't be read back from the storage yet. They are checked again with every write of any key,
 * and after `STORE_TIMEOUT_MS`.
 */
const unconfirmedKeys = new Set<string>();
/**
 * Keys whose latest text was written without an error. Some of them may still be unconfirmed, because some storages
 * store late. They are written again only if the text can't be read back after `STORE_TIMEOUT_MS`.
 */
const writtenKeys = new Set<string>();
/**
 * Keys whose stored text must not change until the next start. If a save can't be read, it must not be replaced by
 * default values.
 */
const protectedKeys = new Set<string>();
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
    if (!unconfirmedKeys.has(key)) latestTexts.delete(key);
    return storage.read(key);
  },
  /**
   * Writes our latest text again after another page has overwritten it. Does nothing if we have only read the key,
   * because the text may belong to another game.
   */
  rewrite(key: string): void {
    const text = latestTexts.get(key);
    if (text && writtenKeys.has(key)) storage.write(key, text);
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
    unconfirmedKeys.delete(key);
    // An empty text counts as missing. The stored text may have to stay, but reads must not find it any more.
    latestTexts.set(key, '');
    const canRemove = !hasStoppedSaving && !protectedKeys.has(key);
    if (canRemove) usedStorage.remove(key);
  },
  /** Makes sure that a stored text stays unchanged until the next start. New texts for its key are not stored. */
  protectStoredText(key: string): void {
    protectedKeys.add(key);
  },
  /** Whether a stored text stays unchanged until the next start, for example because it could not be read. */
  isProtected(key: string): boolean {
    return protectedKeys.has(key);
  },
  /**
   * Calls `run` when the storage refuses a write for the first time, or immediately if this has already happened. Only
   * the latest `run` is called.
   */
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
 * Runs a step or the handler of a press, and stores all texts that it has written at its end. The page can't close in
 * between, so no text is lost.
 */
export function batchWrites(run: () => void): void {
  isDelayingWrites = true;
  try {
    run();
  } finally {
    isDelayingWrites = false;
    // A copy of the keys, because `storeDelayed` deletes them.
    for (const key of [...delayedWrites.keys()]) storeDelayed(key);
  }
}

/** Stores the text that was last written to a key, if `batchWrites` has delayed it. */
function storeDelayed(key: string): void {
  const textOrGetter = delayedWrites.get(key);
  if (textOrGetter === undefined) return;
  delayedWrites.delete(key);
  const text = typeof textOrGetter === 'string' ? textOrGetter : textOrGetter();
  latestTexts.set(key, text);
  unconfirmedKeys.add(key);
  // The previous text may have been written, but not this one.
  writtenKeys.delete(key);
  writeUnconfirmed();
}

/**
 * Writes the texts that have not been written yet. A text stays unconfirmed until it can be read back. If some are left
 * at the end, `retryUnconfirmed` checks them after `STORE_TIMEOUT_MS`.
 */
function writeUnconfirmed(): void {
  if (hasStoppedSaving) return;
  for (const key of unconfirmedKeys) {
    // This text was written earlier, and the storage may only be late.
    if (writtenKeys.has(key)) continue;
    const canBeReadBack = writeAndReadBack(key, latestTexts.get(key) ?? '');
    if (canBeReadBack) unconfirmedKeys.delete(key);
  }
  const needsCheck = unconfirmedKeys.size > 0 && !isCheckScheduled;
  if (!needsCheck) return;
  isCheckScheduled = true;
  // If these texts are still the same after the timeout, the storage is not late, but does nothing.
  const storedBeforeTimeout = new Map([...unconfirmedKeys].map((key) => [key, readSafely(key)]));
  interfaceClock.once(STORE_TIMEOUT_MS, storage, retryUnconfirmed, [storedBeforeTimeout]);
}

/** Stores a text and returns whether it can be read back, because some storages refuse without an error. */
function writeAndReadBack(key: string, text: string): boolean {
  if (protectedKeys.has(key) || !usedStorage.write(key, text)) return false;
  writtenKeys.add(key);
  return isStored(key, text);
}

const isStored = (key: string, text: string) => (readSafely(key) ?? '') === text;

/**
 * Runs `STORE_TIMEOUT_MS` after some texts could not be read back. Writes them a second time if the storage still
 * contains the same texts as before. If that changes nothing, the storage refuses them, and the player is told.
 */
function retryUnconfirmed(storedBeforeTimeout: ReadonlyMap<string, string | null | undefined>): void {
  isCheckScheduled = false;
  // A late storage may have stored some texts by now.
  for (const key of unconfirmedKeys)
    if (isStored(key, latestTexts.get(key) ?? '')) unconfirmedKeys.delete(key);
  // Whether an unconfirmed key still has the text from before the timeout.
  const isUnchanged = (key: string) =>
    unconfirmedKeys.has(key) && readSafely(key) === storedBeforeTimeout.get(key);
  const refusedKeys = [...storedBeforeTimeout.keys()].filter(isUnchanged);
  // The second attempt. `writeUnconfirmed` skips texts that count as written.
  for (const key of refusedKeys) writtenKeys.delete(key);
  writeUnconfirmed();
  // The player is told only once.
  if (hasRefused) return;
  const isRefusedAgain = refusedKeys.some(isUnchanged);
  if (!isRefusedAgain) return;
  hasRefused = true;
  onRefused();
}

/**
 * Returns the text that was stored under a key before this start, or '' if there is none. A key that can't be read is
 * protected until the next start.
 */
function readInitialText(key: string): string {
  let text = readSafely(key);
  const seemsMissing = TEXTS_FOR_NO_VALUE.includes(text ?? '');
  // Read again, because some storages fail now and then.
  if (seemsMissing) text = readSafely(key);
  // The text of a missing key would be null.
  const hasFailed = text === undefined;
  if (hasFailed) {
    // Some storages fail for every missing key. A key that is never stored shows whether this is one of them.
    const neverStoredKey = `${key}?`;
    const isProbablyMissing = failsForMissingKeys(neverStoredKey);
    // A last attempt, because the failure may also have been temporary.
    if (isProbablyMissing) return readSafely(key) ?? '';
    console.error('storage read failed: the key stays unchanged until the next start', key);
    protectedKeys.add(key);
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
  for (const keys of [latestTexts, unconfirmedKeys, writtenKeys, protectedKeys]) keys.clear();
  hasStoppedSaving = isCheckScheduled = hasRefused = false;
  usedStorage = other ?? runtimeStorage;
}
