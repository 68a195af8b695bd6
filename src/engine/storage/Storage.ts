/** Text by key that outlives the run. A refused write is reported, never thrown into play. */
export interface Storage {
  read(key: string): string | null;
  /** Whether the text is stored now. */
  write(key: string, text: string): boolean;
  remove(key: string): void;
}

/** Keeps its texts for this run only. */
export class MemoryStorage implements Storage {
  private readonly texts = new Map<string, string>();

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
class NoStorage extends MemoryStorage {
  override write(key: string, text: string): boolean {
    super.write(key, text);
    return false;
  }
}

class PageStorage implements Storage {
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
      console.error('storage write refused', key, error);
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

const ownStorage: Storage = 'localStorage' in globalThis ? new PageStorage() : new NoStorage();
let current = ownStorage;

let isRefused = false;
let onRefused = (): void => {};

/** What a step or a press has written so far, by key. */
const waiting = new Map<string, string | (() => string)>();
let isWaiting = false;

/** The storage of this run. */
export const storage = {
  read(key: string): string | null {
    land(key);
    return current.read(key);
  },
  /**
   * Stores at once, but within a step or a press at its end: what changes many times in it is written once. A text that
   * costs something to make is given as a function.
   */
  write(key: string, text: string | (() => string)): void {
    waiting.set(key, text);
    if (!isWaiting) land(key);
  },
  remove(key: string): void {
    waiting.delete(key);
    current.remove(key);
  },
  /** Runs once: at the first write that is refused, or at once if there was one. */
  whenRefused(run: () => void): void {
    if (isRefused) run();
    else onRefused = run;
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
  if (current.write(key, typeof text === 'string' ? text : text()) || isRefused) return;
  isRefused = true;
  onRefused();
}

/** Puts another storage in place, as tests do; null brings back the usual. */
export function useStorage(other: Storage | null): void {
  current = other ?? ownStorage;
}
