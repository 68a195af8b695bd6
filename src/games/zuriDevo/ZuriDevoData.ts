import { storage } from '#engine';
import { addOwnStore } from '#savedata/ownStores';

const LEVEL_KEY = 'zuriDevo.level';
const LAST_LEVEL = 3;

/** Remembers the level that is to be played, apart from the save data of the other games. */
export class ZuriDevoData {
  private static _inst: ZuriDevoData | null = null;

  static get inst(): ZuriDevoData {
    ZuriDevoData._inst ??= new ZuriDevoData();
    return ZuriDevoData._inst;
  }

  private _currentLevel = this.getItemNumber(LEVEL_KEY, 1);

  get currentLevel(): number {
    return this._currentLevel;
  }
  /** After the last level comes the first. */
  set currentLevel(level: number) {
    this._currentLevel = level > LAST_LEVEL ? 1 : level;
    storage.write(LEVEL_KEY, `${this._currentLevel}`);
  }

  /** Whether all levels are done once this one is won. */
  get isLastLevel(): boolean {
    return this._currentLevel === LAST_LEVEL;
  }

  clearGameData(): void {
    this.currentLevel = 1;
  }

  getItemString(key: string, fallback: string): string {
    const text = storage.read(key);
    return text && text !== 'NaN' && text !== 'null' && text !== 'undefined' ? text : fallback;
  }

  getItemNumber(key: string, fallback: number): number {
    return Number(this.getItemString(key, `${fallback}`));
  }

  getItemObject(key: string, fallback: unknown): unknown {
    const text = storage.read(key);
    if (!text) return fallback;
    try {
      return JSON.parse(text);
    } catch {
      return fallback;
    }
  }
}

addOwnStore(() => ZuriDevoData.inst.clearGameData());
