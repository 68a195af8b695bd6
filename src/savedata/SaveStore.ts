import { storage } from '#engine';

/** Keeps the save object as one text, written whole every time: what one write was refused, the next one brings. */
export class SaveStore {
  /** A name that no other game on the same server has. */
  static readonly SAVE_KEY = 'gamePark';
  /** Where a save that could not be read is set aside. */
  static readonly DAMAGED_KEY = 'gamePark.damaged';
  /** Beside the save, whose own time goes on past midnight with whoever plays on: when the game was started. */
  static readonly START_KEY = 'gamePark.start';

  static readonly inst = new SaveStore();

  save(gameData: object): void {
    this.saveData(SaveStore.SAVE_KEY, () => JSON.stringify(gameData));
  }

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

  /** Keeps a damaged text out of the way of the new save. The first one stays: it holds the longest progress. */
  setAside(text: string, reason: unknown): void {
    console.error('damaged save set aside', reason);
    if (storage.read(SaveStore.DAMAGED_KEY) === null) this.saveData(SaveStore.DAMAGED_KEY, text);
  }
}
