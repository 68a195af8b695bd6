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

class LocalStorage implements Storage {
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

const runtimeStorage: Storage = 'localStorage' in globalThis ? new LocalStorage() : noStorage;
let usedStorage = runtimeStorage;

/** Some storages are slow. One that still has the old text after this time has refused the new one. */
const SAVE_TIMEOUT_MS = 1000;
let isCheckScheduled = false;
let hasRefusedWrite = false;
let onWriteRefused = (): void => {};

/** Texts by key that wait for the end of `batchWrites`. */
const queuedTexts = new Map<string, string | (() => string)>();
let isBatching = false;

/** The texts as the game sees them. The storage may still have older ones. */
const cachedTexts = new Map<string, string>();
/** Keys whose cached text is not yet confirmed to be in the storage. */
const unsavedKeys = new Set<string>();
/** Keys whose cached text was sent to the storage without an error. A slow storage may still be saving it. */
const sentKeys = new Set<string>();
/**
 * Keys whose stored text must not change until the next start. If a save can't be read, it must not be replaced by
 * default values.
 */
const protectedKeys = new Set<string>();
let hasStoppedSaving = false;

/** The storage that the whole package uses. */
export const storage = {
  read(key: string): string | null {
    saveQueued(key);
    if (!cachedTexts.has(key)) cachedTexts.set(key, readSavedText(key));
    const text = cachedTexts.get(key) ?? '';
    return TEXTS_FOR_NO_VALUE.includes(text) ? null : text;
  },
  /** Reads the text from the storage again, because another page may have changed it. */
  reload(key: string): string | null {
    if (!unsavedKeys.has(key)) cachedTexts.delete(key);
    return storage.read(key);
  },
  /**
   * Writes our text again after another page has overwritten it. Does nothing if we have only read the key, because the
   * text may belong to another game.
   */
  restoreOverwrittenText(key: string): void {
    const text = cachedTexts.get(key);
    if (text && sentKeys.has(key)) storage.write(key, text);
  },
  /** Saves a text at once, or at the end of `batchWrites`. Pass a function if the text is expensive to make. */
  write(key: string, text: string | (() => string)): void {
    queuedTexts.set(key, text);
    if (!isBatching) saveQueued(key);
  },
  /** Saves a text at once and returns whether that worked. A refused text is not sent again. */
  writeNow(key: string, text: string): boolean {
    const isSaved = sendAndReadBack(key, text);
    if (isSaved) cachedTexts.set(key, text);
    return isSaved;
  },
  /** Removes a text. If it is protected, it stays in the storage, but reads return null. */
  remove(key: string): void {
    queuedTexts.delete(key);
    unsavedKeys.delete(key);
    // Reads return null for an empty text.
    cachedTexts.set(key, '');
    const canRemove = !hasStoppedSaving && !protectedKeys.has(key);
    if (canRemove) usedStorage.remove(key);
  },
  /** Blocks all changes to the stored text of a key until the next start. */
  protectStoredText(key: string): void {
    protectedKeys.add(key);
  },
  /** Whether the stored text of a key must not change, for example because it can't be read. */
  isProtected(key: string): boolean {
    return protectedKeys.has(key);
  },
  /** Calls a function when the storage first refuses a text, or at once if that has already happened. */
  whenWriteRefused(run: () => void): void {
    if (hasRefusedWrite) run();
    else onWriteRefused = run;
  },
  /** Stops saving. Later changes are lost when the page closes. */
  stopSaving(): void {
    hasStoppedSaving = true;
  },
};

/** Runs a function, then saves the texts that it has written, each only once. */
export function batchWrites(run: () => void): void {
  isBatching = true;
  try {
    run();
  } finally {
    isBatching = false;
    // A copy, because `saveQueued` removes the keys.
    for (const key of [...queuedTexts.keys()]) saveQueued(key);
  }
}

/** Saves the queued text of a key, if there is one. */
function saveQueued(key: string): void {
  const textOrFunction = queuedTexts.get(key);
  if (textOrFunction === undefined) return;
  queuedTexts.delete(key);
  const text = typeof textOrFunction === 'string' ? textOrFunction : textOrFunction();
  cachedTexts.set(key, text);
  unsavedKeys.add(key);
  // This text has not been sent yet.
  sentKeys.delete(key);
  sendUnsaved();
}

/**
 * Sends unsaved texts to the storage. If some are not saved immediately, checks later whether the storage has refused
 * them.
 */
function sendUnsaved(): void {
  if (hasStoppedSaving) return;
  for (const key of unsavedKeys) {
    // A slow storage may still be saving this text.
    if (sentKeys.has(key)) continue;
    const isSaved = sendAndReadBack(key, cachedTexts.get(key) ?? '');
    if (isSaved) unsavedKeys.delete(key);
  }
  const needsCheck = unsavedKeys.size > 0 && !isCheckScheduled;
  if (!needsCheck) return;
  isCheckScheduled = true;
  // A storage that still has these texts after the timeout has refused the new ones.
  const oldTexts = new Map([...unsavedKeys].map((key) => [key, tryToRead(key)]));
  interfaceClock.once(SAVE_TIMEOUT_MS, storage, resendRefusedTexts, [oldTexts]);
}

/** Sends a text to the storage and returns whether it can be read back. Some storages refuse without an error. */
function sendAndReadBack(key: string, text: string): boolean {
  if (protectedKeys.has(key) || !usedStorage.write(key, text)) return false;
  sentKeys.add(key);
  return isInStorage(key, text);
}

const isInStorage = (key: string, text: string) => (tryToRead(key) ?? '') === text;

/** Sends refused texts once more. If the storage refuses them again, calls `onWriteRefused`. */
function resendRefusedTexts(oldTexts: ReadonlyMap<string, string | null | undefined>): void {
  isCheckScheduled = false;
  // A slow storage has saved some texts by now.
  for (const key of unsavedKeys) if (isInStorage(key, cachedTexts.get(key) ?? '')) unsavedKeys.delete(key);
  const stillHasOldText = (key: string) => unsavedKeys.has(key) && tryToRead(key) === oldTexts.get(key);
  const refusedKeys = [...oldTexts.keys()].filter(stillHasOldText);
  // `sendUnsaved` skips texts that were sent.
  for (const key of refusedKeys) sentKeys.delete(key);
  sendUnsaved();
  if (hasRefusedWrite) return;
  const isRefusedAgain = refusedKeys.some(stillHasOldText);
  if (!isRefusedAgain) return;
  hasRefusedWrite = true;
  onWriteRefused();
}

/** Returns the text in the storage, or '' if there is none. Protects the key if the storage fails. */
function readSavedText(key: string): string {
  let text = tryToRead(key);
  const hasNoText = TEXTS_FOR_NO_VALUE.includes(text ?? '');
  // Some storages fail now and then, so try again.
  if (hasNoText) text = tryToRead(key);
  const hasFailed = text === undefined;
  if (hasFailed) {
    // Some storages fail for every missing key. Test this with a key that was never saved.
    const missingKey = `${key}?`;
    const failsForEveryMissingKey = failsForMissingKeys(missingKey);
    // The error probably only means that `key` is missing. Reads it once more to be sure.
    if (failsForEveryMissingKey) return tryToRead(key) ?? '';
    console.error('storage read failed: the key stays unchanged until the next start', key);
    protectedKeys.add(key);
  }
  return text ?? '';
}

/** Whether the storage works, but fails to read a missing key. */
function failsForMissingKeys(missingKey: string): boolean {
  if (tryToRead(missingKey) !== undefined) return false;
  const works = sendAndReadBack(missingKey, 'x');
  usedStorage.remove(missingKey);
  return works;
}

/** Returns the text in the storage, null if the key is missing, or undefined if the storage fails. */
function tryToRead(key: string): string | null | undefined {
  try {
    // Some runtimes return undefined for a missing key.
    return usedStorage.read(key) ?? null;
  } catch {
    return undefined;
  }
}

/** Replaces the storage, for tests. Null restores the one of the runtime. */
export function useStorage(other: Storage | null): void {
  for (const keys of [cachedTexts, unsavedKeys, sentKeys, protectedKeys]) keys.clear();
  hasStoppedSaving = isCheckScheduled = hasRefusedWrite = false;
  usedStorage = other ?? runtimeStorage;
}
