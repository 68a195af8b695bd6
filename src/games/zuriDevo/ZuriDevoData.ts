import { getItemNumber, getItemObject, getItemString, storedNumber } from '#savedata/stored';

const LAST_LEVEL = 3;

/** Stores the current level. It is separate from the save data of the other games. */
export class ZuriDevoData {
  static readonly inst = new ZuriDevoData();

  private readonly _currentLevel = storedNumber('zuriDevo.level', 1);

  readonly getItemString = getItemString;
  readonly getItemNumber = getItemNumber;
  readonly getItemObject = getItemObject;

  get currentLevel(): number {
    return this._currentLevel.value;
  }
  /** The first level follows after the last one. */
  set currentLevel(level: number) {
    this._currentLevel.value = level > LAST_LEVEL ? 1 : level;
  }

  /** Whether the current level is the last one. */
  get isLastLevel(): boolean {
    return this.currentLevel === LAST_LEVEL;
  }

  clearGameData(): void {
    this.currentLevel = 1;
  }
}
