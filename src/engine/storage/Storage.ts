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
/** Keys whose latest text can't be read back from the storage yet. */
const unstoredKeys = new Set<string>();
/** Keys whose latest text the storage has accepted without an error. A slow storage may still have to store it. */
const acceptedKeys = new Set<string>();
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
    if (!unstoredKeys.has(key)) latestTexts.delete(key);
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
    unstoredKeys.delete(key);
    // An empty text counts as missing. The stored text may have to stay, but reads must not find it any more.
    latestTexts.set(key, '');
    const canRemove = !hasStoppedSaving && !protectedKeys.has(key);
    if (canRemove) usedStorage.remove(key);
  },
  /** Blocks all changes to a stored text until the next start. */
  protectStoredText(key: string): void {
    protectedKeys.add(key);
  },
  /** Whether changes to a stored text are blocked. This also happens if the text can't be read. */
  isProtected(key: string): boolean {
    return protectedKeys.has(key);
  },
  /** Sets the function to call when the storage first refuses a write. Calls it at once if it already has. */
  whenRefused(run: () => void): void {
    if (hasRefused) run();
    else onRefused = run;
  },
  /** Stops saving. Later changes are lost when the page closes. */
  stopSaving(): void {
    hasStoppedSaving = true;
  },
};

/** Runs a function, and stores what it has written at its end. The page can't close before that. */
export function batchWrites(run: () => void): void {
  isDelayingWrites = true;
  try {
    run();
  } finally {
    isDelayingWrites = false;
    // A copy, because `storeDelayed` removes the keys from the map.
    for (const key of [...delayedWrites.keys()]) storeDelayed(key);
  }
}

/** Stores the delayed text of a key, if there is one. */
function storeDelayed(key: string): void {
  const textOrFunction = delayedWrites.get(key);
  if (textOrFunction === undefined) return;
  delayedWrites.delete(key);
  const text = typeof textOrFunction === 'string' ? textOrFunction : textOrFunction();
  latestTexts.set(key, text);
  unstoredKeys.add(key);
  // The storage may have accepted the previous text, but doesn't know this one yet.
  acceptedKeys.delete(key);
  writeUnstored();
}

/** Writes all texts that the storage has not accepted yet. If it doesn't store them all at once, checks them later. */
function writeUnstored(): void {
  if (hasStoppedSaving) return;
  for (const key of unstoredKeys) {
    // The storage may be slow, so an accepted text is not written again.
    if (acceptedKeys.has(key)) continue;
    const isInStorage = writeAndReadBack(key, latestTexts.get(key) ?? '');
    if (isInStorage) unstoredKeys.delete(key);
  }
  const needsCheck = unstoredKeys.size > 0 && !isCheckScheduled;
  if (!needsCheck) return;
  isCheckScheduled = true;
  // After the timeout, a slow storage will have changed these texts.
  const textsBeforeTimeout = new Map([...unstoredKeys].map((key) => [key, readSafely(key)]));
  interfaceClock.once(STORE_TIMEOUT_MS, storage, retryUnstored, [textsBeforeTimeout]);
}

/** Stores a text and returns whether it can be read back, because some storages refuse without an error. */
function writeAndReadBack(key: string, text: string): boolean {
  if (protectedKeys.has(key) || !usedStorage.write(key, text)) return false;
  acceptedKeys.add(key);
  return isStored(key, text);
}

const isStored = (key: string, text: string) => (readSafely(key) ?? '') === text;

/** Writes texts again that the storage has not stored after the timeout. If that fails, too, calls `onRefused`. */
function retryUnstored(textsBeforeTimeout: ReadonlyMap<string, string | null | undefined>): void {
  isCheckScheduled = false;
  // A slow storage has stored some of the texts by now.
  for (const key of unstoredKeys) if (isStored(key, latestTexts.get(key) ?? '')) unstoredKeys.delete(key);
  // A storage that is only slow has at least changed the text since then.
  const isStillUnstored = (key: string) =>
    unstoredKeys.has(key) && readSafely(key) === textsBeforeTimeout.get(key);
  const refusedKeys = [...textsBeforeTimeout.keys()].filter(isStillUnstored);
  // Without this, `writeUnstored` would not write them again.
  for (const key of refusedKeys) acceptedKeys.delete(key);
  writeUnstored();
  if (hasRefused) return;
  const isRefusedAgain = refusedKeys.some(isStillUnstored);
  if (!isRefusedAgain) return;
  hasRefused = true;
  onRefused();
}

/** Returns the text that was stored before this start, or '' if there is none. Protects the key if reading fails. */
function readInitialText(key: string): string {
  let text = readSafely(key);
  const isEmpty = TEXTS_FOR_NO_VALUE.includes(text ?? '');
  // A second attempt, because some storages fail now and then.
  if (isEmpty) text = readSafely(key);
  // For a missing key, most storages return null.
  const isUnreadable = text === undefined;
  if (isUnreadable) {
    // Other storages fail for all missing keys. To find out, read a key that is never stored.
    const missingKey = `${key}?`;
    const failsForAllMissingKeys = failsForMissingKeys(missingKey);
    // A last attempt, in case the key isn't missing after all.
    if (failsForAllMissingKeys) return readSafely(key) ?? '';
    console.error('storage read failed: the key stays unchanged until the next start', key);
    protectedKeys.add(key);
  }
  return text ?? '';
}

/** Whether the storage works, but fails to read missing keys. */
function failsForMissingKeys(missingKey: string): boolean {
  if (readSafely(missingKey) !== undefined) return false;
  const works = writeAndReadBack(missingKey, 'x');
  usedStorage.remove(missingKey);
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
  for (const keys of [latestTexts, unstoredKeys, acceptedKeys, protectedKeys]) keys.clear();
  hasStoppedSaving = isCheckScheduled = hasRefused = false;
  usedStorage = other ?? runtimeStorage;
}
