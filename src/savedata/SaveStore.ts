import { storage } from '#engine';

/** Stores the save as one text. If a write is refused, the next one contains all changes. */
export class SaveStore {
  /** Unique, because other games on the same server share the storage. */
  static readonly SAVE_KEY = 'gamePark';
  /** A damaged save is kept under this key. */
  static readonly DAMAGED_KEY = 'gamePark.damaged';
  /**
   * Time of the last start. The time in the save itself is no substitute, because it changes while the player plays
   * past midnight.
   */
  static readonly START_KEY = 'gamePark.start';

  static readonly inst = new SaveStore();

  save(gameData: object): void {
    this.saveData(SaveStore.SAVE_KEY, () => JSON.stringify(gameData));
  }

  /** Stores a text under the given key. Pass a function if the text is expensive to make. */
  saveData(key: string, text: string | (() => string)): void {
    storage.write(key, text);
  }

  getData(): string | null {
    return storage.read(SaveStore.SAVE_KEY);
  }

  /** Null before the first start. */
  getLastStart(): number | null {
    return Number(storage.read(SaveStore.START_KEY)) || null;
  }

  clearData(): void {
    storage.remove(SaveStore.SAVE_KEY);
    storage.remove(SaveStore.DAMAGED_KEY);
  }

  /**
   * Keeps a damaged save under another key. Later ones don't replace it, because the first one has the most progress.
   */
  setAside(text: string, reason: unknown): void {
    console.error('damaged save set aside', reason);
    if (storage.read(SaveStore.DAMAGED_KEY) === null) this.saveData(SaveStore.DAMAGED_KEY, text);
  }
}
