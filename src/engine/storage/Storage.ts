import { interfaceClock } from '../time/clocks.ts';

/** Text by key that outlives the run. Some runtimes fail to read at times, store a moment later or refuse without a word. */
export interface Storage {
  read(key: string): string | null;
  /** False where the text was refused: that is reported, never thrown into play. */
  write(key: string, text: string): boolean;
  remove(key: string): void;
}

/** Keeps its texts for this run only. */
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

/** Some runtimes answer so for a key that they don't have, and older versions wrote it where they had nothing. */
const NOTHING: readonly string[] = ['', 'undefined', 'null', 'NaN'];

/** Where the runtime offers nothing. */
const noStorage: Storage = { read: () => null, write: () => false, remove() {} };

class PageStorage implements Storage {
  /** A full storage refuses whatever is tried again: one report of it is enough. */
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

const ownStorage: Storage = 'localStorage' in globalThis ? new PageStorage() : noStorage;
let current = ownStorage;

/** Some runtimes store a moment later, or fail only once: where nothing has come by then, it was refused. */
const LATE_MS = 1000;
let isInDoubt = false;
let isRefused = false;
let onRefused = (): void => {};

/** What a step or a press has written so far, by key. */
const waiting = new Map<string, string | (() => string)>();
let isWaiting = false;

/** The latest text of each key that this run has read or written. It holds whatever the storage answers later. */
const known = new Map<string, string>();
/** Keys whose latest text is not stored yet. What was refused is tried again with every write, and every second. */
const missing = new Set<string>();
/** Keys whose latest text the storage has taken. If it is missing, it is written again only when nothing comes for a second. */
const taken = new Set<string>();
/** Keys that this run may not change: what could not be read is worth more than whatever is made anew. */
const spared = new Set<string>();
/** Whether this run may no longer store anything. */
let isOver = false;

/** The storage of this run. */
export const storage = {
  read(key: string): string | null {
    land(key);
    if (!known.has(key)) known.set(key, find(key));
    const text = known.get(key) ?? '';
    return NOTHING.includes(text) ? null : text;
  },
  /** For what another page may have written meanwhile. */
  readAnew(key: string): string | null {
    if (!missing.has(key)) known.delete(key);
    return storage.read(key);
  },
  /** After another page has written there. What this run has only read may be another game's. */
  writeAgain(key: string): void {
    const text = known.get(key);
    if (text && taken.has(key)) storage.write(key, text);
  },
  /**
   * Stores at once, but within a step or a press at its end: what changes many times in it is written once. A text that
   * costs something to make is given as a function.
   */
  write(key: string, text: string | (() => string)): void {
    waiting.set(key, text);
    if (!isWaiting) land(key);
  },
  /** For whoever must know whether there is room: stores at once, or not at all. */
  writeNow(key: string, text: string): boolean {
    const isStored = store(key, text);
    if (isStored) known.set(key, text);
    return isStored;
  },
  remove(key: string): void {
    waiting.delete(key);
    missing.delete(key);
    known.set(key, '');
    if (!isOver && !spared.has(key)) current.remove(key);
  },
  /** Whether reading this key has failed. It then stays as it is until the next start. */
  isUnreadable(key: string): boolean {
    return spared.has(key);
  },
  /** Keeps what is stored under this key until the next start: later writes are not stored. */
  protect(key: string): void {
    spared.add(key);
  },
  /** Runs once: soon after the first write that is refused, or at once if there was one. */
  whenRefused(run: () => void): void {
    if (isRefused) run();
    else onRefused = run;
  },
  /** Stores nothing from now on: what this run still changes, it alone sees. */
  letGo(): void {
    isOver = true;
  },
};

/**
 * Runs a step, or what a press does, and then stores what it has written. Nothing of the page can come in between: all
 * has landed before anybody could close it.
 */
export function storeAfter(run: () => void): void {
  isWaiting = true;
  try {
    run();
  } finally {
    isWaiting = false;
    for (const key of [...waiting.keys()]) land(key);
  }
}

function land(key: string): void {
  const text = waiting.get(key);
  if (text === undefined) return;
  waiting.delete(key);
  known.set(key, typeof text === 'string' ? text : text());
  missing.add(key);
  taken.delete(key);
  storeMissing();
}

function storeMissing(): void {
  if (isOver) return;
  for (const key of missing) if (!taken.has(key) && store(key, known.get(key) ?? '')) missing.delete(key);
  if (missing.size === 0 || isInDoubt) return;
  isInDoubt = true;
  const before = new Map([...missing].map((key) => [key, lookUp(key)]));
  interfaceClock.once(LATE_MS, storage, lookAgain, [before]);
}

/** Whether the text is stored now: some refuse without a word. */
function store(key: string, text: string): boolean {
  if (spared.has(key) || !current.write(key, text)) return false;
  taken.add(key);
  return isStored(key, text);
}

const isStored = (key: string, text: string) => (lookUp(key) ?? '') === text;

function lookAgain(before: ReadonlyMap<string, string | null | undefined>): void {
  isInDoubt = false;
  for (const key of missing) if (isStored(key, known.get(key) ?? '')) missing.delete(key);
  // Where another text has come meanwhile, the latest one is on its way.
  const isStuck = (key: string) => missing.has(key) && lookUp(key) === before.get(key);
  const stuck = [...before.keys()].filter(isStuck);
  for (const key of stuck) taken.delete(key);
  storeMissing();
  if (isRefused || !stuck.some(isStuck)) return;
  isRefused = true;
  onRefused();
}

/** What is stored as the run asks for it first. One bad answer is not believed. */
function find(key: string): string {
  let text = lookUp(key);
  if (NOTHING.includes(text ?? '')) text = lookUp(key);
  if (text === undefined) {
    // The storage may have recovered in the meantime, so read the key once more before it counts as missing.
    if (failsForMissingKeys(`${key}?`)) return lookUp(key) ?? '';
    console.error('storage read failed: this run leaves it as it is', key);
    spared.add(key);
  }
  return text ?? '';
}

/** Some storages fail to read a key that they don't have, but work otherwise. Tries it with a key that nobody uses. */
function failsForMissingKeys(unusedKey: string): boolean {
  if (lookUp(unusedKey) !== undefined) return false;
  const works = store(unusedKey, 'x');
  current.remove(unusedKey);
  return works;
}

/** Undefined where the storage fails. */
function lookUp(key: string): string | null | undefined {
  try {
    // Some runtimes answer so for a key that they don't have.
    return current.read(key) ?? null;
  } catch {
    return undefined;
  }
}

/** Puts another storage in place, as tests do; null brings back the usual. */
export function useStorage(other: Storage | null): void {
  for (const keys of [known, missing, taken, spared]) keys.clear();
  isOver = isInDoubt = isRefused = false;
  current = other ?? ownStorage;
}
