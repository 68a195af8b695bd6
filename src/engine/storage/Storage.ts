/** Text by key that outlives the run. A refused write is reported, never thrown into play. */
export interface Storage {
  read(key: string): string | null;
  /** Whether the text is stored now. */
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

/** Where the runtime offers nothing. */
const noStorage: Storage = { read: () => null, write: () => false, remove() {} };

class PageStorage implements Storage {
  /** A full storage refuses whatever is tried again: one report of it is enough. */
  private hasReported = false;

  read(key: string): string | null {
    try {
      return localStorage.getItem(key);
    } catch {
      return null;
    }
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

let isRefused = false;
let onRefused = (): void => {};

/** What a step or a press has written so far, by key. */
const waiting = new Map<string, string | (() => string)>();
let isWaiting = false;

/** What the storage would not take, by key. It counts like what is stored, and is tried again with every write. */
const refused = new Map<string, string>();
/** Whether this run may no longer store anything. */
let isOver = false;

let changes = 0;

/** The storage of this run. */
export const storage = {
  /** Goes up with every change: what somebody has read holds as long as this stays. */
  get changes(): number {
    return changes;
  },
  read(key: string): string | null {
    land(key);
    return refused.get(key) ?? current.read(key);
  },
  /**
   * Stores at once, but within a step or a press at its end: what changes many times in it is written once. A text that
   * costs something to make is given as a function.
   */
  write(key: string, text: string | (() => string)): void {
    changes++;
    waiting.set(key, text);
    if (!isWaiting) land(key);
  },
  /** For whoever must know whether there is room: stores at once, or not at all. */
  writeNow(key: string, text: string): boolean {
    changes++;
    return current.write(key, text);
  },
  remove(key: string): void {
    changes++;
    waiting.delete(key);
    refused.delete(key);
    if (!isOver) current.remove(key);
  },
  /** Runs once: at the first write that is refused, or at once if there was one. */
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
  refused.set(key, typeof text === 'string' ? text : text());
  if (isOver) return;
  for (const [each, latest] of refused) if (current.write(each, latest)) refused.delete(each);
  if (refused.size === 0 || isRefused) return;
  isRefused = true;
  onRefused();
}

/** Puts another storage in place, as tests do; null brings back the usual. */
export function useStorage(other: Storage | null): void {
  changes++;
  refused.clear();
  isOver = false;
  current = other ?? ownStorage;
}
