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

/** The storage of this run. */
export const storage: Storage & { whenRefused(run: () => void): void } = {
  read: (key) => current.read(key),
  write(key, text) {
    const stored = current.write(key, text);
    if (!stored && !isRefused) {
      isRefused = true;
      onRefused();
    }
    return stored;
  },
  remove: (key) => current.remove(key),
  /** Runs once: at the first write that is refused, or at once if there was one. */
  whenRefused(run) {
    if (isRefused) run();
    else onRefused = run;
  },
};

/** Puts another storage in place, as tests do; null brings back the usual. */
export function useStorage(other: Storage | null): void {
  current = other ?? ownStorage;
}
